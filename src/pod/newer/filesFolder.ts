import { logError } from '@/core/log';
import { documentsFolder, rawFile } from '@/platform/files/rawFile';

/** Where the sessions of newer pods lie until the phone's owner removes the app. */
export const FILES_FOLDER = documentsFolder();

const pathOf = (fileName: string) => `${FILES_FOLDER}/${fileName}`;

export const fileExists = (fileName: string): Promise<boolean> =>
  fileName ? rawFile.exists(pathOf(fileName)).catch(() => false) : Promise.resolve(false);

/** Null without a name, without such a file, and when the system does not say. */
export const fileStatus = async (fileName: string) => {
  try {
    return fileName ? await rawFile.stat(pathOf(fileName)) : null;
  } catch (error) {
    logError(error);
    return null;
  }
};

const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** "1.25 MB" */
export const sizeText = (bytes: number) => {
  let size = bytes;
  let unit = 0;
  while (size >= 1000 && unit < UNITS.length - 1) {
    size /= 1000;
    unit += 1;
  }
  return `${Number(size.toFixed(2))} ${UNITS[unit]}`;
};
