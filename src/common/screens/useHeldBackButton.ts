import { useEffectEvent, useLayoutEffect } from 'react';
import { onBackButton } from '@/platform/device/backButton';
import { useIsShown } from './useIsShown';

const doNothing = () => {};

/**
 * While this screen is shown, the back button calls `instead` and does not leave it. In a scene opened over the
 * screen, the button works as usual.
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
