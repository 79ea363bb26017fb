import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { useInsets } from '@/platform/screen/insets';

/** The height of the phone's own bar below a screen's content; the tab bar already adds it for its screens. */
export const useBottomEdge = () => {
  const { bottom } = useInsets();
  const isAboveTabBar = Boolean(use(BottomTabBarHeightContext));
  return isAboveTabBar ? 0 : bottom;
};
