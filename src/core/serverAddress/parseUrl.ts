const ASCII = /^[!-~]*$/;

/** Null for a text that is not an absolute address. */
export const parseUrl = (text: string) => {
  try {
    const url = new URL(text);
    // The phones' parser lets letters through that look like a slash or a dot, and a request may read them as such.
    return ASCII.test(url.host) ? url : null;
  } catch {
    return null;
  }
};
