import { LOW_BATTERY } from '@/pod/lowBattery';
import { PodMode } from '@/pod/PodMode';
import { isUnexplained } from '@/pod/podFailure';
import type { PodState } from '@/pod/podSlice';

/** The reason why a pod that has just been read can't be emptied, or null if it can. */
export const findResetBlocker = ({
  podMode,
  batteryLevel,
  failureReason,
}: Pick<PodState, 'podMode' | 'batteryLevel' | 'failureReason'>) => {
  if (podMode === PodMode.Unknown && failureReason !== null && !isUnexplained(failureReason)) {
    return 'notRead';
  }
  if (podMode !== PodMode.Charging) {
    return 'notOnDock';
  }
  return (batteryLevel ?? 0) < LOW_BATTERY ? 'notCharged' : null;
};
