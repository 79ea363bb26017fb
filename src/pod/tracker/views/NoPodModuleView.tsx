import { DeviceComponentType } from '@/pod/tracker/DeviceComponentType';
import { KinetagStatusView } from './KinetagStatusView';

/** For who builds the app for a phone without the pod maker's own module. */
export const NoPodModuleView = () => (
  <KinetagStatusView
    isBluetoothOn
    deviceComponentType={DeviceComponentType.RUNVIK_STRIVON}
    headingText="This build can't talk to pods"
    bodyText="The pod maker's Bluetooth module is not part of it."
  />
);
