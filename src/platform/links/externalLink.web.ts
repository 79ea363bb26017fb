/** An address of another kind, such as `javascript:`, could run what a server sent. */
const OUTSIDE_ADDRESS = /^(https?|mailto|tel|sms):/i;

export const canOpenLink = async (url: string) => OUTSIDE_ADDRESS.test(url);

export const openLink = async (url: string) => {
  if (!OUTSIDE_ADDRESS.test(url)) throw new Error('No program opens this kind of address');
  window.open(url, '_blank', 'noopener');
};
