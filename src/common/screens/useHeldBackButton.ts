import { useEffectEvent, useLayoutEffect } from 'react';
import { onBackButton } from '@/platform/device/backButton';
import { useIsShown } from './useIsShown';

const doNothing = () => {};

/**
 * Keeps the back button from leaving the shown screen: it does `instead`. In a scene that lies over the screen it does
 * its usual work.
 */
export const useHeldBackButton = (isHeld = true, instead = doNothing) => {
  const isShown = useIsShown();
  const press = useEffectEvent(() => {
    const isHere = isShown();
    if (isHere) {
      instead();
    }
    return isHere;
  });
  useLayoutEffect(() => (isHeld ? onBackButton(() => press()) : undefined), [isHeld]);
};
