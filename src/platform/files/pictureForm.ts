import { fileForm } from './fileForm';

/** Adds a picture to the `form`, or to a new one. */
export const pictureForm = async (fieldName: string, uri: string, fileName: string, form?: FormData) =>
  fileForm(fieldName, uri, fileName, 'image/jpeg', form);
