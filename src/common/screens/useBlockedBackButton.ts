import { useEffectEvent, useLayoutEffect } from 'react';
import { onBackButton } from '@/platform/device/backButton';
import { useIsShown } from './useIsShown';

const doNothing = () => {};

/**
 * While this screen is shown, the back button calls `onBackPress` instead of leaving it. In a scene opened over the
 * screen, the button works as usual.
 */
export const useBlockedBackButton = (isBlocked = true, onBackPress = doNothing) => {
  const isShown = useIsShown();
  const press = useEffectEvent(() => {
    const isHere = isShown();
    if (isHere) {
      onBackPress();
    }
    return isHere;
  });
  useLayoutEffect(() => (isBlocked ? onBackButton(() => press()) : undefined), [isBlocked]);
};
