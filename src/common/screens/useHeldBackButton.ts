import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/device/backButton';

const doNothing = () => {};

/**
 * Keeps the back button from leaving the shown screen: it does `instead`. In a scene that lies over the screen it does
 * its usual work.
 */
export const useHeldBackButton = (isHeld = true, instead = doNothing) => {
  const navigation = use(NavigationContext);
  const press = useEffectEvent(() => {
    const isShown = navigation?.isFocused() ?? true;
    if (isShown) {
      instead();
    }
    return isShown;
  });
  useEffect(() => (isHeld ? onBackButton(() => press()) : undefined), [isHeld]);
};
