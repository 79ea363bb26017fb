import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { onBackButton } from '@/platform/device/backButton';

/** For a screen that leads only forward: the back button does nothing there, and its work in a scene over it. */
export const useHeldBackButton = (isHeld = true) => {
  const navigation = use(NavigationContext);
  useEffect(
    () => (isHeld ? onBackButton(() => navigation?.isFocused() ?? true) : undefined),
    [isHeld, navigation],
  );
};
