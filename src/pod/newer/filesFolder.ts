import { documentsFolder } from '@/platform/files/rawFile';

/** Where the sessions of newer pods lie on their way to the server. */
export const FILES_FOLDER = documentsFolder();
