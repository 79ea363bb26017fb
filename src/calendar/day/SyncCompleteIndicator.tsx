import { type ReactNode, use, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { SET_SYNC_ANIMATION_COMPLETE } from '@/calendar/calendarSlice';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { opacityAnimation } from '@/common/styles/animations';
import { useAppDispatch } from '@/core/store/hooks';

interface SyncCompleteIndicatorProps {
  /** The day's key. */
  dayTimestamp: number;
  /** The date, which the tick replaces for a moment. */
  children: ReactNode;
}

/** After a sync, shows a tick as soon as the day is on screen, and then the date again. */
export const SyncCompleteIndicator = ({ dayTimestamp, children }: SyncCompleteIndicatorProps) => {
  const dispatch = useAppDispatch();
  const [tickOpacity] = useState(() => new Animated.Value(0));
  const [dateOpacity] = useState(() => new Animated.Value(1));
  const isVisible = use(VisibilityContext);

  useEffect(() => {
    if (!isVisible) {
      return;
    }
    dateOpacity.setValue(0);
    const animation = Animated.sequence([
      opacityAnimation(tickOpacity, 1, 300),
      Animated.delay(2000),
      opacityAnimation(tickOpacity, 0, 700),
      opacityAnimation(dateOpacity, 1, 700),
    ]);
    animation.start(() => dispatch(SET_SYNC_ANIMATION_COMPLETE(dayTimestamp)));
    return () => animation.stop();
  }, [dispatch, dayTimestamp, tickOpacity, dateOpacity, isVisible]);

  return (
    <View>
      <Animated.View style={{ opacity: dateOpacity }}>{children}</Animated.View>
      <Animated.View style={[styles.tick, { opacity: tickOpacity }]}>
        <Icon name="tickWhite" size={scaleModerate(18)} testID="syncComplete" />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  tick: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
