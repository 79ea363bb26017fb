/** An address as the build gives it, or undefined where it is none. */
export const absoluteAddress = (text: string | undefined) =>
  text !== undefined && /^https?:\/\/[^/\s]+/.test(text) ? text.replace(/\/+$/, '') : undefined;
