export { documentsFolder, piecesOfFile, rawFile } from '@/platform/memory/rawFile';
