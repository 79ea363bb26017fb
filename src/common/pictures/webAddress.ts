/**
 * Adds the scheme, which the content service leaves out. Returns null for other addresses, such as `javascript:`.
 */
export const webAddress = (address: string) => {
  const whole = address.startsWith('//') ? `https:${address}` : address;
  return /^https?:\/\/[^/\s]/i.test(whole) ? whole : null;
};
