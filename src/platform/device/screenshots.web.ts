/** Browsers do not report screenshots. */
export const listenToScreenshots = (_onScreenshot: () => void) => () => {};
