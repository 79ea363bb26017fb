import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isIOS } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';
import { useBottomInset } from './useBottomInset';

/** On Android, the header already adds the top inset. */
const SafeArea = ({ children }: { children: ReactNode }) => {
  const { top, left, right } = useInsets();
  const edges = {
    paddingTop: isIOS() ? top : 0,
    paddingBottom: useBottomInset(),
    paddingLeft: left,
    paddingRight: right,
  };
  return <View style={[{ flex: 1 }, edges]}>{children}</View>;
};

/** Adds padding, so that the phone's bars and rounded corners don't cover the content. */
export const renderSafeArea = (children: ReactNode) => <SafeArea>{children}</SafeArea>;
