export { fileTransfer } from '@/platform/memory/fileTransfer';
