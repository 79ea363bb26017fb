import { DeviceEventEmitter, NativeEventEmitter, type NativeModule, NativeModules } from 'react-native';
import { isIOS } from '@/platform/device/os';

/** The pod that a search has found and registered for the user. */
export interface FoundPod {
  uuid: string;
  /** The pod's Bluetooth name. */
  localName?: string | null;
  /** The number of the pod's latest session. */
  lastSession?: number;
  /** Whether the server still lists the pod as in flight mode, from before it was unpaired. */
  isFlightMode?: boolean;
}

/** A session on a pod. */
export interface ListedSession {
  /** Also the number of the session's folder on the pod. */
  sessionNumber: number;
  estimatedNumMessages: number;
  /** Sent to the server as text. The app does not interpret it. */
  snapshotBuffer: unknown;
  /** Tenths of a second since 2016-12-31 00:00 UTC. */
  startTime: number;
}

export interface PodFullState {
  /** The pod's mode: 1 and 2 mean charging, 3 to 5 standby, 6 to 8 recording. */
  podState: number;
  /** Percent. */
  batteryLevel: number;
  /** The first five characters are the version, as in "X1.23 build 7". */
  firmwareVersion: string;
  /** The number of the pod's next session. */
  activeFolder: number;
}

type PodCommand<Answer = unknown> = (uuid: string, localName: string | null) => Promise<Answer>;

/**
 * The commands of the native module for classic pods. Callers check the answers, since nothing enforces these
 * types. A rejection may have a `code` of `ErrorCodes`; on Android, a search's timeout is a `ScanTimeoutException`.
 */
export interface PodCommands {
  /** Whether Bluetooth is on. */
  getBluetoothState: () => Promise<boolean>;
  /** Android only, like `isGPSEnabled`. */
  isLocationPermissionGranted: () => Promise<boolean>;
  isGPSEnabled: () => Promise<boolean>;
  stopScan: () => Promise<unknown>;
  /**
   * Finds a pod, registers it with the server at `podUrl` and resolves to a `FoundPod` as JSON. If all pods in
   * range belong to other users, it rejects with their number as the message.
   */
  searchAndPair: (userId: number, token: string, appVersion: string, podUrl: string) => Promise<string>;
  /** Android only: returns the results of the next four commands at once. */
  getPodFullState: (uuid: string, localName: string | null, light: boolean) => Promise<PodFullState>;
  getPodState: PodCommand<PodFullState['podState']>;
  getBatteryLevel: PodCommand<PodFullState['batteryLevel']>;
  getFirmwareVersion: PodCommand<PodFullState['firmwareVersion']>;
  getActiveFolderNumber: PodCommand<PodFullState['activeFolder']>;
  /** At most `count` sessions. `start` may be a position in the pod's list or a session's number. */
  getSnapshots: (
    uuid: string,
    localName: string | null,
    start: number,
    count: number,
  ) => Promise<readonly ListedSession[] | null>;
  /** Writes a session to a file and resolves to its path. Sends progress events, like `updateFirmware`. */
  getSession: (
    uuid: string,
    localName: string | null,
    sessionNumber: number,
    estimatedNumMessages: number,
  ) => Promise<string>;
  /** `filePath` is a plain path, without `file://`. */
  updateFirmware: (uuid: string, localName: string | null, filePath: string) => Promise<unknown>;
  setLedState: (
    uuid: string,
    localName: string | null,
    light: boolean,
    sequence: boolean,
  ) => Promise<unknown>;
  resetPod: PodCommand;
  clearPod: PodCommand;
  formatPod: PodCommand;
  setFlightMode: PodCommand;
  setShippingMode: PodCommand;
  turnOffPod: PodCommand;
}

/** The events that the module sends, with their values. */
export interface PodEvents {
  /** The progress of a transfer in percent. */
  ProgressEvent: number;
  /** Whether Bluetooth is now on. */
  AdapterStateEvent: boolean;
}

export type PodEvent = keyof PodEvents;

export interface PodModule {
  commands: PodCommands;
  /** Returns a function that stops listening. */
  listen: <Event extends PodEvent>(event: Event, listener: (value: PodEvents[Event]) => void) => () => void;
}

type NativePodModule = PodCommands &
  NativeModule & { setEventNames?: (progress: PodEvent, adapterState: PodEvent) => void };

/** Gives the module the names of its two events: by a method if it has one, otherwise by two properties. */
const nameEvents = (module: NativePodModule) => {
  if (module.setEventNames) {
    module.setEventNames('ProgressEvent', 'AdapterStateEvent');
  } else {
    Object.assign(module, { ProgressEvent: 'ProgressEvent', AdapterStateEvent: 'AdapterStateEvent' });
  }
};

/** React Native returns null for a module that the build lacks. */
const nativeModule = (): NativePodModule | null =>
  isIOS() ? NativeModules.Bluetooth : NativeModules.RunvikBleApi;

/** The module belongs to the phone build of the pod's maker; other builds have none. */
export const hasPodModule = () => Boolean(nativeModule());

export const openPodModule = (): PodModule | null => {
  const commands = nativeModule();
  if (!commands) {
    return null;
  }
  nameEvents(commands);
  const emitter = new NativeEventEmitter(commands);
  return {
    commands,
    listen: (event, listener) => {
      const subscription = emitter.addListener(event, listener);
      return () => subscription.remove();
    },
  };
};

/** Reports the module's message when it could not list a pod's sessions. */
export const listenToSnapshotErrors = (listener: (message: unknown) => void) => {
  const subscription = DeviceEventEmitter.addListener('Error Retrieving Snapshots', listener);
  return () => subscription.remove();
};
