import { documentsFolder } from '@/platform/files/rawFile';

/** Where the sessions of newer pods lie until the phone's owner removes the app. */
export const FILES_FOLDER = documentsFolder();
