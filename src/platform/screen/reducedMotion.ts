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

/** Asks the phone once, when the first animated component is drawn. */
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

/** Whether the user has asked the phone for less motion. */
export const useReducedMotion = () =>
  useSyncExternalStore(
    listen,
    () => isReduced,
    () => isReduced,
  );
