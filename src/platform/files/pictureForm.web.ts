export const pictureForm = async (part: string, uri: string, fileName: string) => {
  const picture = await (await fetch(uri)).blob();
  const form = new FormData();
  form.append(part, new Blob([picture], { type: 'image/jpeg' }), fileName);
  return form;
};
