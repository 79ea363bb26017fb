import { documentsFolder } from '@/platform/files/rawFile';

/** The folder that holds the sessions of newer pods until they are uploaded. */
export const FILES_FOLDER = documentsFolder();
