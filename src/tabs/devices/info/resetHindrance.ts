import { LOW_BATTERY } from '@/pod/lowBattery';
import { PodMode } from '@/pod/PodMode';
import type { PodState } from '@/pod/podSlice';

/** Why a pod that has just been read should not be emptied; null when it can be. */
export const resetHindrance = ({
  podMode,
  batteryLevel,
  snapshots,
  trouble,
}: Pick<PodState, 'podMode' | 'batteryLevel' | 'snapshots' | 'trouble'>) => {
  if (podMode === PodMode.Unknown && trouble !== null && trouble !== 'pod') {
    return 'notRead';
  }
  if (podMode !== PodMode.Charging) {
    return 'notOnDock';
  }
  if ((batteryLevel ?? 0) < LOW_BATTERY) {
    return 'notCharged';
  }
  // A pod that did not list its sessions may hold new ones.
  return snapshots?.length === 0 ? null : 'unsyncedSessions';
};
