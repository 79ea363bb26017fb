import { PodMode } from '@/pod/PodMode';
import { DeviceType } from '@/pod/PodRecord';
import { isRunvikPodFromLocalName } from '@/pod/podBrand';
import type { PodState } from '@/pod/podSlice';
import { DeviceComponentType } from './DeviceComponentType';

/** The paired pod's picture, or that of the kind which the user picked. */
export const getDeviceComponentTypeToShow = (
  { pairedPod }: Pick<PodState, 'pairedPod'>,
  selected: DeviceComponentType,
) => {
  if (pairedPod) {
    return isRunvikPodFromLocalName(pairedPod.localName)
      ? DeviceComponentType.RUNVIK
      : DeviceComponentType.STRIVON;
  }
  return selected === DeviceComponentType.NONE ? DeviceComponentType.STRIVON : selected;
};

/** Null for a pod that does not tell its battery, or does not answer. */
export const getSafeBatteryLevel = ({
  pairedPod,
  podMode,
  batteryLevel,
}: Pick<PodState, 'pairedPod' | 'podMode' | 'batteryLevel'>) => {
  const tellsBattery = pairedPod?.deviceType === DeviceType.RUNVIK || pairedPod?.deviceType === DeviceType.K5;
  return tellsBattery && podMode !== PodMode.Unknown && batteryLevel !== null
    ? Math.min(batteryLevel, 100)
    : null;
};
