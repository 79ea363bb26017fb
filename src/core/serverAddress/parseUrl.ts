/** Null where a text is no absolute address. */
export const parseUrl = (text: string) => {
  try {
    return new URL(text);
  } catch {
    return null;
  }
};
