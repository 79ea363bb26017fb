import { DeviceEventEmitter, NativeEventEmitter, type NativeModule, NativeModules } from 'react-native';
import { isIOS } from '@/platform/device/os';

/** A session as the module lists it; outside data, checked by who asks. */
type Answer = Promise<unknown>;

type PodCommand = (uuid: string, localName: string | null) => Answer;

/** What the pod maker's module can do. Every rejection may carry a `code`. */
export interface PodCommands {
  getBluetoothState: () => Answer;
  /** Android only, as the next. */
  isLocationPermissionGranted: () => Answer;
  isGPSEnabled: () => Answer;
  stopScan: () => Answer;
  /** Finds a pod and registers it with the server at `podUrl`. */
  searchAndPair: (userId: number, token: string, appVersion: string, podUrl: string) => Answer;
  /** Android only: all that the single readings tell. */
  getPodFullState: (uuid: string, localName: string | null, light: boolean) => Answer;
  getPodState: PodCommand;
  getBatteryLevel: PodCommand;
  getFirmwareVersion: PodCommand;
  getActiveFolderNumber: PodCommand;
  getSnapshots: (uuid: string, localName: string | null, start: number, count: number) => Answer;
  /** Resolves to the path of a file. */
  getSession: (
    uuid: string,
    localName: string | null,
    sessionNumber: number,
    estimatedNumMessages: number,
  ) => Answer;
  updateFirmware: (uuid: string, localName: string | null, filePath: string) => Answer;
  setLedState: (uuid: string, localName: string | null, light: boolean, sequence: boolean) => Answer;
  resetPod: PodCommand;
  clearPod: PodCommand;
  formatPod: PodCommand;
  setFlightMode: PodCommand;
  setShippingMode: PodCommand;
  turnOffPod: PodCommand;
}

export type PodEvent = 'ProgressEvent' | 'AdapterStateEvent';

export interface PodModule {
  commands: PodCommands;
  /** Returns a function that ends the listening. */
  listen: (event: PodEvent, listener: (value: unknown) => void) => () => void;
}

type NativePodModule = PodCommands &
  NativeModule & { setEventNames: (progress: PodEvent, adapterState: PodEvent) => void };

/** React Native answers null for a module that the build lacks. */
const nativeModule = (): NativePodModule | null =>
  isIOS() ? NativeModules.Bluetooth : NativeModules.RunvikBleApi;

/** The module belongs to the phone build of the pod's maker; other builds have none. */
export const hasPodModule = () => Boolean(nativeModule());

export const openPodModule = (): PodModule | null => {
  const commands = nativeModule();
  if (!commands) {
    return null;
  }
  commands.setEventNames('ProgressEvent', 'AdapterStateEvent');
  const emitter = new NativeEventEmitter(commands);
  return {
    commands,
    listen: (event, listener) => {
      const subscription = emitter.addListener(event, listener);
      return () => subscription.remove();
    },
  };
};

/** Tells what the module says when it could not list a pod's sessions. */
export const listenToSnapshotErrors = (listener: (message: unknown) => void) => {
  const subscription = DeviceEventEmitter.addListener('Error Retrieving Snapshots', listener);
  return () => subscription.remove();
};
