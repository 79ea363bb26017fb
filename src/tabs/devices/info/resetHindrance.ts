import { LOW_BATTERY } from '@/pod/lowBattery';
import { PodMode } from '@/pod/PodMode';
import type { PodState } from '@/pod/podSlice';
import { isUnexplained } from '@/pod/podTrouble';

/** Why a pod that has just been read should not be emptied; null when it can be. */
export const resetHindrance = ({
  podMode,
  batteryLevel,
  mayHoldMore,
  trouble,
}: Pick<PodState, 'podMode' | 'batteryLevel' | 'mayHoldMore' | 'trouble'>) => {
  if (podMode === PodMode.Unknown && trouble !== null && !isUnexplained(trouble)) {
    return 'notRead';
  }
  if (podMode !== PodMode.Charging) {
    return 'notOnDock';
  }
  if ((batteryLevel ?? 0) < LOW_BATTERY) {
    return 'notCharged';
  }
  return mayHoldMore ? 'unsyncedSessions' : null;
};
