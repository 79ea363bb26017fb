/** An address from the build's settings, without slashes at its end. Undefined if it is no web address. */
export const absoluteAddress = (text: string | undefined) =>
  text !== undefined && /^https?:\/\/[^/\s]+/.test(text) ? text.replace(/\/+$/, '') : undefined;
