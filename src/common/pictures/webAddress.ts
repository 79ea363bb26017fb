/**
 * Adds the scheme, which the content service leaves out. Returns null for other addresses, such as `javascript:`.
 */
export const webAddress = (address: string) => {
  const withScheme = address.startsWith('//') ? `https:${address}` : address;
  return /^https?:\/\/[^/\s]/i.test(withScheme) ? withScheme : null;
};
