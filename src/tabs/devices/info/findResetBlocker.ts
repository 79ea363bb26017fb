import { LOW_BATTERY } from '@/pod/lowBattery';
import { PodMode } from '@/pod/PodMode';
import type { PodState } from '@/pod/podSlice';
import { isUnexplained } from '@/pod/podTrouble';

/** Why a pod that has just been read can not be emptied; null when it can be. */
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
