/** Removes slashes from the end of an address in the build's settings. Undefined if the address is not valid. */
export const validUrl = (text: string | undefined) =>
  text !== undefined && /^https?:\/\/[^/\s]+/.test(text) ? text.replace(/\/+$/, '') : undefined;
