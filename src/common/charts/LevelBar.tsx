import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import { useTween } from './useTween';

interface LevelBarProps {
  /** From 0 to 100. Higher values also show a full bar. */
  percentage: number;
  width: number;
  color?: string;
  glows?: boolean;
  skipAnimation?: boolean;
}

/** A vertical bar that fills from the bottom. It is as tall as its parent. */
export const LevelBar = ({
  percentage,
  width,
  color = appColors.PRIMARY_HALVORN_WHITE,
  glows = false,
  skipAnimation = false,
}: LevelBarProps) => {
  const [height, setHeight] = useState(0);
  const [shown = 0] = useTween([Math.min(Math.max(percentage, 0), 100)], {
    startsFromZero: true,
    skipAnimation,
  });
  return (
    <View
      style={[styles.track, { width }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <View style={[StyleSheet.absoluteFill, styles.background, { borderRadius: width }]} />
      <View
        style={{
          height: (height * shown) / 100,
          backgroundColor: color,
          borderRadius: width,
          boxShadow: glows ? [{ offsetX: 0, offsetY: 0, blurRadius: 2 * width, color }] : undefined,
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  track: { flex: 1, justifyContent: 'flex-end' },
  background: { backgroundColor: appColors.GREYS_GREY_4, opacity: 0.25 },
});
