import { familyOf } from '@/pod/familyOf';
import { PodMode } from '@/pod/PodMode';
import type { PodState } from '@/pod/podSlice';
import { DeviceComponentType } from './DeviceComponentType';

/** The kind of the paired pod. Without one, the selected kind, or the earlier brand's if none is selected. */
export const getDeviceComponentTypeToShow = (
  { pairedPod }: Pick<PodState, 'pairedPod'>,
  selected: DeviceComponentType,
) => {
  if (pairedPod) {
    return familyOf(pairedPod).isOwnBrand ? DeviceComponentType.RUNVIK : DeviceComponentType.STRIVON;
  }
  return selected === DeviceComponentType.NONE ? DeviceComponentType.STRIVON : selected;
};

/** The battery level, or null if the pod does not report it or does not answer. */
export const getSafeBatteryLevel = ({
  pairedPod,
  podMode,
  batteryLevel,
}: Pick<PodState, 'pairedPod' | 'podMode' | 'batteryLevel'>) => {
  const reportsBattery = pairedPod !== null && familyOf(pairedPod).reportsState;
  return reportsBattery && podMode !== PodMode.Unknown && batteryLevel !== null
    ? Math.min(batteryLevel, 100)
    : null;
};
