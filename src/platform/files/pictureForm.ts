import { fileForm } from './fileForm';

/** A form to send a picture with, behind what the `form` holds already. */
export const pictureForm = async (part: string, uri: string, fileName: string, form?: FormData) =>
  fileForm(part, uri, fileName, 'image/jpeg', form);
