import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const listeners = new Set<() => void>();

const update = (value: boolean) => {
  isReduced = value;
  for (const listener of listeners) {
    listener();
  }
};

let isWatching = false;

/** The phone is asked when the first moving thing is drawn. */
const watch = () => {
  if (!isWatching) {
    isWatching = true;
    AccessibilityInfo.isReduceMotionEnabled().then(update, () => {});
    AccessibilityInfo.addEventListener('reduceMotionChanged', update);
  }
};

const listen = (listener: () => void) => {
  watch();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Whether the user has asked the phone for less motion. */
export const useReducedMotion = () =>
  useSyncExternalStore(
    listen,
    () => isReduced,
    () => isReduced,
  );
