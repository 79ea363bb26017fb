/** In the browser an address may be relative to the page: "/api" is on the server that sent the app. */
export const absoluteAddress = (text: string | undefined) => {
  if (text === undefined || !/^(https?:\/)?\/[^/\s]/.test(text)) {
    return undefined;
  }
  const { href } = new URL(text, window.location.href);
  return href.replace(/\/+$/, '');
};
