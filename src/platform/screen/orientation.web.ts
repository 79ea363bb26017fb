/** A browser's window stays as its owner made it. */
export const lockToPortrait = async () => {};
export const lockToLandscape = async () => {};
export const unlockOrientation = async () => {};
