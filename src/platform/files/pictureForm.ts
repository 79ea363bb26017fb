import { fileForm } from './fileForm';

/** A form to send a picture with. */
export const pictureForm = async (part: string, uri: string, fileName: string) =>
  fileForm(part, uri, fileName, 'image/jpeg');
