import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import { KinetagStatusView } from './KinetagStatusView';

/** Shown in phone builds that lack the pod maker's native module. */
export const NoPodModuleView = () => (
  <KinetagStatusView
    isBluetoothOn
    deviceComponentType={DeviceComponentType.RUNVIK_STRIVON}
    headingText="This build can't talk to pods"
    bodyText="The pod maker's Bluetooth module is not part of it."
  />
);
