import { LOW_BATTERY } from '@/pod/lowBattery';
import { DataTransferMode, PodMode } from '@/pod/PodMode';
import type { PodState } from '@/pod/podSlice';

export type PodLightingData = Pick<
  PodState,
  'isBusy' | 'podMode' | 'dataTransferMode' | 'progress' | 'batteryLevel' | 'isPairing'
>;

const isTransferring = ({ progress, dataTransferMode }: PodLightingData) =>
  progress >= 0 && progress <= 100 && dataTransferMode !== DataTransferMode.Inactive;

/** The light that the pod shows, or null while it is off. */
export const podLightOf = (pod: PodLightingData) => {
  const { isPairing, podMode, isBusy, batteryLevel } = pod;
  if (isPairing) return 'connecting';
  if (isTransferring(pod)) return 'dataTransfer';
  if (podMode === PodMode.Active) return 'recording';
  if (isBusy) return 'connecting';
  if (podMode === PodMode.Unknown) return null;
  if (podMode === PodMode.Charging) return batteryLevel === 100 ? 'fullBattery' : 'charging';
  return batteryLevel && batteryLevel <= LOW_BATTERY ? 'lowBattery' : null;
};
