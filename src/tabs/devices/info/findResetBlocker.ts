import { LOW_BATTERY } from '@/pod/lowBattery';
import { PodMode } from '@/pod/PodMode';
import type { PodState } from '@/pod/podSlice';
import { isUnexplained } from '@/pod/podTrouble';

/** The reason why a pod that has just been read can't be emptied, or null if it can. */
export const findResetBlocker = ({
  podMode,
  batteryLevel,
  trouble,
}: Pick<PodState, 'podMode' | 'batteryLevel' | 'trouble'>) => {
  if (podMode === PodMode.Unknown && trouble !== null && !isUnexplained(trouble)) {
    return 'notRead';
  }
  if (podMode !== PodMode.Charging) {
    return 'notOnDock';
  }
  return (batteryLevel ?? 0) < LOW_BATTERY ? 'notCharged' : null;
};
