/** Adds a file of the phone to the `form`, or to a new one. The file is never loaded into JavaScript. */
export const fileForm = (
  fieldName: string,
  uri: string,
  fileName: string,
  type: string,
  form = new FormData(),
) => {
  // React Native accepts this object and reads the file itself. The cast is needed because the types are those of
  // a browser, which accepts only blobs.
  form.append(fieldName, { uri, name: fileName, type } as unknown as Blob);
  return form;
};
