/** A browser does not tell which apps are installed, so this assumes that every link can be opened. */
export const canOpenLink = async (_url: string) => true;

export const openLink = async (url: string) => {
  window.open(url, '_blank', 'noopener');
};
