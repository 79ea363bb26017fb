import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { DragFinger } from 'ui-components/layers/DragFinger';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { dragSurfaceStyle, preventPageScroll } from '@/platform/controls/dragging';

interface SeekBarProps {
  /** In seconds, like the duration. */
  time: number;
  duration: number;
  onSeek: (seconds: number) => void;
}

/** Shows how much of a video has played. A tap or a drag on the bar moves to another moment. */
export const SeekBar = ({ time, duration, onSeek }: SeekBarProps) => {
  const bar = useRef<View>(null);
  useEffect(() => preventPageScroll(bar.current), []);
  /** Never 0, since positions are divided by it. */
  const [width, setWidth] = useState(1);
  const [finger] = useState(() => new DragFinger());
  const startX = useRef(0);
  const seekToX = (x: number) => onSeek(Math.min(1, Math.max(0, x / width)) * duration);
  const startDrag = (event: GestureResponderEvent) => {
    finger.touch(event);
    // Every touch counts as a drag at once, so `follow` works from the first move.
    finger.detectDrag(event, () => true);
    startX.current = event.nativeEvent.locationX;
    seekToX(startX.current);
  };
  return (
    <View
      ref={bar}
      style={[styles.bar, dragSurfaceStyle]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || 1)}
      onStartShouldSetResponder={() => true}
      onResponderGrant={startDrag}
      onResponderMove={(event) => seekToX(startX.current + finger.follow(event).dx)}
      testID="videoSeekBar"
    >
      <View style={styles.track}>
        <View style={[styles.played, { width: `${Math.min(100, (time / duration) * 100)}%` }]} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: scaleModerate(36),
    justifyContent: 'flex-end',
  },
  track: { pointerEvents: 'none', height: 4, backgroundColor: '#ffffff4d' },
  played: { height: 4, backgroundColor: uiKitColors.PRIMARY_HALVORN_ORANGE },
});
