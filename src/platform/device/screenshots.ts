import { NativeEventEmitter, type NativeModule, NativeModules } from 'react-native';

type ScreenShotModule = NativeModule & { startListen: () => void; stopListen: () => void };

/** Reports each picture that the user takes of the screen. Only the maker's phone builds know of them. */
export const listenToScreenshots = (onScreenshot: () => void) => {
  const module: ScreenShotModule | undefined = NativeModules.ScreenShotModule;
  if (!module) {
    return () => {};
  }
  module.startListen();
  const subscription = new NativeEventEmitter(module).addListener('onScreenShotTaken', onScreenshot);
  return () => {
    module.stopListen();
    subscription.remove();
  };
};
