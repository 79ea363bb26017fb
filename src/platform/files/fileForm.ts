/** A form for uploading a file of the phone. The file is never loaded into JavaScript. */
export const fileForm = (
  part: string,
  uri: string,
  fileName: string,
  type: string,
  form = new FormData(),
) => {
  // React Native accepts such an object and reads the file itself. The types come from the browser, which takes
  // only blobs.
  form.append(part, { uri, name: fileName, type } as unknown as Blob);
  return form;
};
