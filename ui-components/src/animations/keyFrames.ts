import type { Animated } from 'react-native';

type KeyFrame = readonly [at: number, value: number];

const STEPS = 8;
const easeInOut = (progress: number) => progress * progress * (3 - 2 * progress);

/**
 * Interpolates between key frames with a soft start and end. The phone's native animations can't ease between two
 * points, so each section is divided into short linear ones.
 */
export const keyFrames = (progress: Animated.Value, frames: readonly KeyFrame[]) => {
  const points = frames.flatMap(([at, value], index): KeyFrame[] => {
    const [nextAt, nextValue] = frames[index + 1] ?? [at, value];
    if (nextAt === at || nextValue === value) return [[at, value]];
    return Array.from({ length: STEPS }, (_, step) => [
      at + ((nextAt - at) * step) / STEPS,
      value + (nextValue - value) * easeInOut(step / STEPS),
    ]);
  });
  return progress.interpolate({
    inputRange: points.map(([at]) => at),
    outputRange: points.map(([, value]) => value),
    extrapolate: 'clamp',
  });
};
