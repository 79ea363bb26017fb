import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { type ReactNode, use } from 'react';
import { View } from 'react-native';
import { isIOS } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';

/** The tab bar already adds the bottom inset for its screens, and an Android header the top one. */
const SafeArea = ({ children }: { children: ReactNode }) => {
  const { top, bottom, left, right } = useInsets();
  const isAboveTabBar = Boolean(use(BottomTabBarHeightContext));
  const edges = {
    paddingTop: isIOS() ? top : 0,
    paddingBottom: isAboveTabBar ? 0 : bottom,
    paddingLeft: left,
    paddingRight: right,
  };
  return <View style={[{ flex: 1 }, edges]}>{children}</View>;
};

/** Keeps the content clear of the phone's own bars and corners. */
export const renderSafeArea = (children: ReactNode) => <SafeArea>{children}</SafeArea>;
