/** A form to send a picture with. */
export const pictureForm = async (part: string, uri: string, fileName: string) => {
  const form = new FormData();
  // A phone's network layer takes such a record and reads the file itself; the browser's types know only blobs.
  form.append(part, { uri, name: fileName, type: 'image/jpeg' } as unknown as Blob);
  return form;
};
