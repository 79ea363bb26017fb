import * as ScreenOrientation from 'expo-screen-orientation';

export const lockToPortrait = () =>
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP);

export const lockToLandscape = () => ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.LANDSCAPE);

/** Lets the screen turn with the phone. */
export const unlockOrientation = () => ScreenOrientation.unlockAsync();
