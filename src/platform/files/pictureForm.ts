import { fileForm } from './fileForm';

/** Adds a picture to the `form`, or to a new one. */
export const pictureForm = async (part: string, uri: string, fileName: string, form?: FormData) =>
  fileForm(part, uri, fileName, 'image/jpeg', form);
