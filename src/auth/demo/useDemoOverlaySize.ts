import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { isIphoneSESecond, isSmallScreen } from '@/core/device/deviceChecks';
import { useAppSelector } from '@/core/store/hooks';
import { useInsets } from '@/platform/screen/insets';
import { useScreenSize } from '@/platform/screen/screenSize';

const heightShare = () => (isSmallScreen() || isIphoneSESecond() ? 0.2 : 0.18);

/**
 * Returns the height of `DemoOverlayView`, or 0 outside the demo. Scrolling screens leave this height free
 * below their content. `bottom` is the part of it that the phone's own bar covers.
 */
export const useDemoOverlaySize = () => {
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const insets = useInsets();
  const screen = useScreenSize();
  const isAboveTabBar = Boolean(use(BottomTabBarHeightContext));
  const bottom = isAboveTabBar ? 0 : insets.bottom;
  return { height: isDemo ? screen.height * heightShare() + bottom : 0, bottom };
};
