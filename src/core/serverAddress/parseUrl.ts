const ASCII = /^[!-~]*$/;

/** Parses an absolute web address. Returns null for any other text. */
export const parseUrl = (text: string) => {
  try {
    const url = new URL(text);
    // The phones' URL parser accepts letters that look like a slash or a dot, and a request may treat them as such.
    return ASCII.test(url.host) ? url : null;
  } catch {
    return null;
  }
};
