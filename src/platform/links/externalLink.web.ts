/** A browser does not tell which programs there are. */
export const canOpenLink = async (_url: string) => true;

export const openLink = async (url: string) => {
  window.open(url, '_blank', 'noopener');
};
