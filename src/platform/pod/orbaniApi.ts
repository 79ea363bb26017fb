import { orbaniDeviceApi } from './orbaniDeviceApi';

/** A newer pod in range. */
export interface OrbaniDevice {
  id: string;
  /** The pod's serial, possibly with zeros after its dash. */
  name?: string;
  /** Signal strength; the nearest pod has the highest. */
  rssi: number;
}

/** What a newer pod tells of itself; the live values are those of a running session. */
export interface OrbaniReading {
  name?: string;
  /** Percent. */
  battery: number;
  isInDownloadMode: boolean;
  /** Not empty when reading this device failed. */
  error?: string;
  rssi?: number;
  /** When it was read and when it was switched on, as "2025-10-18 18:15:00" by the local clock. */
  timestamp?: string;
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

/** From which band on the pod counts what it measures. */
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

/** The bytes of one piece of a session, or the error that ends the transfer. */
export type OrbaniChunk = (ArrayLike<number> & { readonly error?: null }) | { readonly error: object };

export type OrbaniChunkListener = (chunk: OrbaniChunk, index: number, count: number) => void;

type ById<Value> = Readonly<Record<string, Value>>;

/**
 * What the newer pods' device interface can do. Whoever asks checks the answer all the same. Answers about several pods
 * are records by device id.
 */
export interface OrbaniApi {
  /** The pods in range. */
  getDevices: (scanKey: string) => Promise<ById<OrbaniDevice> | undefined>;
  readDeviceData: (
    ids: readonly string[],
    thresholdBands: OrbaniThresholdBands,
    window: number,
  ) => Promise<ById<OrbaniReading> | undefined>;
  getDeviceDetail: (id: string) => Promise<OrbaniDetail>;
  /** Off, and on again a moment later, puts the pod into download mode; off ends it. */
  setPassThroughOn: (id: string, isOn: boolean) => Promise<void>;
  disconnectDevices: (ids: readonly string[]) => Promise<void>;
  turnOffDevices: (ids: readonly string[]) => Promise<void>;
  /** Of a pod in download mode, as the next. */
  getSessions: (id: string) => Promise<ById<OrbaniSession> | undefined>;
  /** Calls the listener once a piece, in order, and completes when the transfer ends. */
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
  readDeviceData: async (ids, bands, window) => deviceApi().readDeviceData(ids, bands, window),
  getDeviceDetail: async (id) => deviceApi().getDeviceDetail(id),
  setPassThroughOn: async (id, isOn) => deviceApi().setPassThroughOn(id, isOn),
  disconnectDevices: async (ids) => deviceApi().disconnectDevices(ids),
  turnOffDevices: async (ids) => deviceApi().turnOffDevices(ids),
  getSessions: async (id) => deviceApi().getSessions(id),
  downloadSession: async (id, index, onChunk) => deviceApi().downloadSession(id, index, onChunk),
};
