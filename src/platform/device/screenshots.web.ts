/** A browser does not tell. */
export const listenToScreenshots = (_onScreenshot: () => void) => () => {};
