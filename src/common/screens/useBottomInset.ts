import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { useInsets } from '@/platform/screen/insets';

/**
 * The height of the phone's navigation bar below a screen. It is 0 on screens with a tab bar, which adds it
 * already.
 */
export const useBottomInset = () => {
  const { bottom } = useInsets();
  const isAboveTabBar = Boolean(use(BottomTabBarHeightContext));
  return isAboveTabBar ? 0 : bottom;
};
