import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { isWeb } from '@/platform/device/os';

type ProgressOptions = { durationMs: number; isRunning?: boolean; repeats?: boolean };

/** An animated value that runs from 0 to 1, once or repeatedly. While it is not running, it stays at 0. */
export const useProgress = ({ durationMs, isRunning = true, repeats = true }: ProgressOptions) => {
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isRunning) return;
    const pass = Animated.timing(progress, {
      toValue: 1,
      duration: durationMs,
      easing: Easing.linear,
      useNativeDriver: !isWeb(),
    });
    const animation = repeats ? Animated.loop(pass) : pass;
    animation.start();
    return () => {
      animation.stop();
      progress.setValue(0);
    };
  }, [progress, durationMs, isRunning, repeats]);

  return progress;
};
