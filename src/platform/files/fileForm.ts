/** A form to send a file with that lies on the phone. Its bytes never pass through the script. */
export const fileForm = (
  part: string,
  uri: string,
  fileName: string,
  type: string,
  form = new FormData(),
) => {
  // A phone's network layer takes such a record and reads the file itself; the browser's types know only blobs.
  form.append(part, { uri, name: fileName, type } as unknown as Blob);
  return form;
};
