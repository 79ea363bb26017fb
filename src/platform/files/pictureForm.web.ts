export const pictureForm = async (
  fieldName: string,
  uri: string,
  fileName: string,
  form = new FormData(),
) => {
  const picture = await (await fetch(uri)).blob();
  form.append(fieldName, new Blob([picture], { type: 'image/jpeg' }), fileName);
  return form;
};
