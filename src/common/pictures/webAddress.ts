/** The content service leaves the scheme out. Null for what is no web address, such as a script. */
export const webAddress = (address: string) => {
  const whole = address.startsWith('//') ? `https:${address}` : address;
  return /^https?:\/\/[^/\s]/i.test(whole) ? whole : null;
};
