import { orbaniDeviceApi } from './orbaniDeviceApi';

/** A newer pod in range. */
export interface OrbaniDevice {
  id: string;
  /** The pod's serial, possibly with zeros after its dash. */
  name?: string;
  /** Signal strength; the nearest pod has the highest. */
  rssi: number;
}

/** What a newer pod reports about itself. Distances, counts and heart rates are those of the running session. */
export interface OrbaniReading {
  name?: string;
  /** Percent. */
  battery: number;
  isInDownloadMode: boolean;
  /** Not empty when reading this device failed. */
  error?: string;
  rssi?: number;
  /** When the pod was read, by the local clock: "2025-10-18 18:15:00". */
  timestamp?: string;
  /** When the pod was switched on, in the same form. */
  turnOnTime?: string;
  gpsEnabled?: boolean;
  mode?: number;
  isAlarmActive?: boolean;
  alarmTime?: number;
  appVersion?: string;
  hostVersion?: string;
  distance?: number;
  highSpeedDistance?: number;
  timeInRedZone?: number;
  playerLoad?: number;
  acceleration?: number;
  deceleration?: number;
  velocityEfforts?: number;
  heartRate?: number;
  sessions?: ById<unknown>;
  maxSpeed?: number;
  maxHeartRate?: number;
}

/** For each value, the lowest band of intensity that the pod counts. */
export type OrbaniThresholdBands = Readonly<
  Record<'highSpeedDistance' | 'timeInRedZone' | 'acceleration' | 'deceleration' | 'velocityEfforts', number>
>;

export interface OrbaniDetail {
  firmware: readonly number[];
  family: readonly number[];
}

export interface OrbaniSession {
  index: number;
  /** Unix seconds. */
  createTime: number;
  /** Seconds. */
  duration: number;
}

/** The bytes of one part of a session, or the error that ends the transfer. */
export type OrbaniChunk = (ArrayLike<number> & { readonly error?: null }) | { readonly error: object };

export type OrbaniChunkListener = (chunk: OrbaniChunk, index: number, count: number) => void;

type ById<Value> = Readonly<Record<string, Value>>;

/**
 * The newer pods' device interface. Callers check its answers, since nothing enforces these types. An answer about
 * several pods is an object with their device ids as keys.
 */
export interface OrbaniApi {
  /** The pods in range. */
  getDevices: (scanKey: string) => Promise<ById<OrbaniDevice> | undefined>;
  readDeviceData: (
    ids: readonly string[],
    thresholdBands: OrbaniThresholdBands,
    windowSeconds: number,
  ) => Promise<ById<OrbaniReading> | undefined>;
  getDeviceDetail: (id: string) => Promise<OrbaniDetail>;
  /** Switching this off, and on again a moment later, starts download mode. Switching it off ends that mode. */
  setPassThroughOn: (id: string, isOn: boolean) => Promise<void>;
  disconnectDevices: (ids: readonly string[]) => Promise<void>;
  turnOffDevices: (ids: readonly string[]) => Promise<void>;
  /** The pod must be in download mode, as for `downloadSession`. */
  getSessions: (id: string) => Promise<ById<OrbaniSession> | undefined>;
  /** Calls the listener for each chunk, in order, and resolves when the transfer ends. */
  downloadSession: (id: string, index: number, onChunk: OrbaniChunkListener) => Promise<void>;
}

const deviceApi = () => {
  if (!orbaniDeviceApi) {
    throw new Error(
      "This build can't talk to newer pods: the pod maker's device interface is not part of it",
    );
  }
  return orbaniDeviceApi;
};

export const orbaniApi: OrbaniApi = {
  getDevices: async (scanKey) => deviceApi().getDevices(scanKey),
  readDeviceData: async (ids, bands, windowSeconds) => deviceApi().readDeviceData(ids, bands, windowSeconds),
  getDeviceDetail: async (id) => deviceApi().getDeviceDetail(id),
  setPassThroughOn: async (id, isOn) => deviceApi().setPassThroughOn(id, isOn),
  disconnectDevices: async (ids) => deviceApi().disconnectDevices(ids),
  turnOffDevices: async (ids) => deviceApi().turnOffDevices(ids),
  getSessions: async (id) => deviceApi().getSessions(id),
  downloadSession: async (id, index, onChunk) => deviceApi().downloadSession(id, index, onChunk),
};
