import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

/**
 * For a screen that leads on by itself, after an animation or a save: resolves as soon as it is shown, so that nobody
 * is taken out of what a link has opened over it. Never resolves once the screen is closed.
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
