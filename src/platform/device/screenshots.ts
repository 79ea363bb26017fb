import { NativeEventEmitter, type NativeModule, NativeModules } from 'react-native';

type ScreenShotModule = NativeModule & { startListen: () => void; stopListen: () => void };

/** Reports each screenshot that the user takes. Only builds with the maker's native module can do so. */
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
