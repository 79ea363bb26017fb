/** Null for a text that is not an absolute address. */
export const parseUrl = (text: string) => {
  try {
    return new URL(text);
  } catch {
    return null;
  }
};
