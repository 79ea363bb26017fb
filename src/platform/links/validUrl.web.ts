/** In a browser, an address may also be relative to the page: "/api" is on the server that sent the app. */
export const validUrl = (text: string | undefined) => {
  if (text === undefined || !/^(https?:\/)?\/[^/\s]/.test(text)) {
    return undefined;
  }
  const { href } = new URL(text, window.location.href);
  return href.replace(/\/+$/, '');
};
