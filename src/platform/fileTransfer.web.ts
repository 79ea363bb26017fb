export { fileTransfer } from './memory/fileTransfer';
