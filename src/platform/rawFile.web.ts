export { documentsFolder, piecesOfFile, rawFile } from './memory/rawFile';
