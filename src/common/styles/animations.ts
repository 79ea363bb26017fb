import { Animated, Easing } from 'react-native';
import { isWeb } from '@/platform/device/os';

const useNativeDriver = !isWeb();

export const opacityAnimation = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, easing: Easing.ease, useNativeDriver });

export const translateYAnimation = opacityAnimation;

export const rotateAnimationLoop = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.loop(Animated.timing(value, { toValue, duration, easing: Easing.linear, useNativeDriver }));

/** Fades in a step of the schedule: first its top part, then the part below. */
export const scheduleScreenAnimation = (top: Animated.Value, bottom: Animated.Value) => {
  top.setValue(0);
  bottom.setValue(0);
  const enter = (value: Animated.Value, duration: number, delay: number) =>
    Animated.timing(value, { toValue: 1, duration, delay, useNativeDriver });
  Animated.parallel([enter(top, 700, 200), enter(bottom, 500, 400)]).start();
};
