import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

/**
 * Returns a function that resolves when the screen is shown, and never if the screen has closed. A screen that
 * moves on automatically waits for this. Otherwise it would close a scene that a link has opened over it.
 */
export const useUntilShown = () => {
  const navigation = use(NavigationContext);
  return () =>
    new Promise<void>((resolve) => {
      if (!navigation || navigation.isFocused()) {
        resolve();
        return;
      }
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });
};
