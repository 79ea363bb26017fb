export const pictureForm = async (part: string, uri: string, fileName: string, form = new FormData()) => {
  const picture = await (await fetch(uri)).blob();
  form.append(part, new Blob([picture], { type: 'image/jpeg' }), fileName);
  return form;
};
