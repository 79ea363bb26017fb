/** These functions do nothing in a browser, where the app can't turn the window. */
export const lockToPortrait = async () => {};
export const lockToLandscape = async () => {};
export const unlockOrientation = async () => {};
