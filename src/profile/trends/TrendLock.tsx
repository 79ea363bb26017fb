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

/** Shows the trends. While locked, they are a sample that lies under a lock and can't get the keyboard focus. */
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
