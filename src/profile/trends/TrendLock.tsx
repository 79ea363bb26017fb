import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import sharedStyles from '@/common/styles/sharedStyles';
import { isIphoneXOrLarger, isSmallScreen } from '@/core/device/screenTests';
import { setInert } from '@/platform/controls/paging';
import { KinetagBlockView } from '@/training/lock/KinetagBlockView';

const lockMargin = () => {
  if (isSmallScreen()) {
    return 130;
  }
  return isIphoneXOrLarger() ? 180 : 160;
};

/** Holds the trends or, under a lock, a sample, from which it also keeps the keyboard focus. */
export const TrendLock = ({ isLocked, children }: { isLocked: boolean; children: ReactNode }) => {
  const content = useRef<View>(null);
  useLayoutEffect(() => setInert(content.current, isLocked), [isLocked]);
  return (
    <View style={sharedStyles.flex1}>
      <View ref={content} aria-hidden={isLocked} style={sharedStyles.flex1}>
        {children}
      </View>
      {isLocked && <KinetagBlockView contentTopMargin={lockMargin()} />}
    </View>
  );
};
