import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import sharedStyles from '@/common/styles/sharedStyles';
import { isIphoneXOrLarger, isSmallScreen } from '@/core/device/deviceChecks';
import { setInert } from '@/platform/controls/paging';
import { KinetagBlockView } from '@/training/lock/KinetagBlockView';

const lockMargin = () => {
  if (isSmallScreen()) {
    return 130;
  }
  return isIphoneXOrLarger() ? 180 : 160;
};

/** Shows the trends. While they are locked, a lock covers them, and the keyboard focus can't reach them. */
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
