import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Listeners } from '@/platform/device/Listeners';

let isReduced = false;
const changes = new Listeners();

const update = (value: boolean) => {
  isReduced = value;
  changes.notify();
};

let isWatching = false;

/** Starts to watch the phone's setting when the first animated component is drawn. */
const watch = () => {
  if (!isWatching) {
    isWatching = true;
    AccessibilityInfo.isReduceMotionEnabled().then(update, () => {});
    AccessibilityInfo.addEventListener('reduceMotionChanged', update);
  }
};

const listen = (listener: () => void) => {
  watch();
  return changes.listen(listener);
};

/** Whether the user has chosen reduced motion in the phone's settings. */
export const useReducedMotion = () =>
  useSyncExternalStore(
    listen,
    () => isReduced,
    () => isReduced,
  );
