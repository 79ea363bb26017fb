import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { useReducedMotion } from '@/platform/screen/reducedMotion';
import { keyFrames } from './keyFrames';
import { useProgress } from './useProgress';

const DURATION_MS = 2600;
const SIZE = 160;

/** The positions of the stars around the cup, and when they twinkle. */
const stars = [
  { left: 4, top: 20, size: 22, at: 0.05 },
  { left: 134, top: 6, size: 26, at: 0.3 },
  { left: 140, top: 86, size: 16, at: 0.5 },
  { left: 2, top: 98, size: 18, at: 0.65 },
];

const Star = ({ progress, star }: { progress: Animated.Value; star: (typeof stars)[number] }) => {
  const { left, top, size, at } = star;
  const twinkle = keyFrames(progress, [
    [at, 0],
    [at + 0.14, 1],
    [at + 0.3, 0],
  ]);
  return (
    <Animated.View style={[styles.star, { left, top, opacity: twinkle, transform: [{ scale: twinkle }] }]}>
      <Drawing viewBox="0 0 24 24" width={size} height={size}>
        <Path
          d="M12 0c1 7.5 4.5 11 12 12c-7.5 1-11 4.5-12 12c-1-7.5-4.5-11-12-12c7.5-1 11-4.5 12-12z"
          fill={uiKitColors.SEMANTIC_WARNING_YELLOW_LIGHT}
        />
      </Drawing>
    </Animated.View>
  );
};

const Cup = () => (
  <Drawing viewBox="0 0 64 64" width={SIZE} height={SIZE}>
    <Defs>
      <LinearGradient id="trophyGold" x1="0" y1="0" x2="1" y2="0.4">
        <Stop offset="0" stopColor="#ffe08a" />
        <Stop offset="0.45" stopColor={uiKitColors.GOLD} />
        <Stop offset="1" stopColor="#9c7518" />
      </LinearGradient>
    </Defs>
    <Path
      d="M19 15h-8c0 9 3 15 10 16M45 15h8c0 9-3 15-10 16"
      fill="none"
      stroke="url(#trophyGold)"
      strokeWidth={3.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path
      d="M18 10h28v12c0 10-5 17-11.5 18.5v6.5h5.5a3 3 0 0 1 3 3v4h-22v-4a3 3 0 0 1 3-3h5.5v-6.5C23 39 18 32 18 22z"
      fill="url(#trophyGold)"
    />
    <Path d="M23 14v8c0 5 1.5 9 4 12" fill="none" stroke="#fff3c9" strokeWidth={2} strokeLinecap="round" />
  </Drawing>
);

/** A swaying cup among twinkling stars. The animation repeats. */
export const TrophyAnimation = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const progress = useProgress({ durationMs: DURATION_MS, isRunning: !useReducedMotion() });
  const lift = keyFrames(progress, [
    [0, 0],
    [0.5, -7],
    [1, 0],
  ]);
  return (
    <View style={[styles.container, style]}>
      <Animated.View style={{ transform: [{ translateY: lift }] }}>
        <Cup />
      </Animated.View>
      {stars.map((star) => (
        <Star key={star.at} progress={progress} star={star} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { width: SIZE, height: SIZE, alignSelf: 'center' },
  star: { position: 'absolute' },
});
