/** The kinds of device that the server knows. */
export const DeviceType = { STRIVON: null, RUNVIK: 2, WATCH: 3, K5: 4 } as const;

/** The pod that a user has paired. */
export interface PodRecord {
  uuid: string;
  /** The pod's Bluetooth name, which shows its brand. Pods of the earlier brand may have none. */
  localName?: string | null;
  bleAddress?: string;
  /** The number of the last session that the server has received from this pod. */
  lastSessionNumber?: number;
  lastSeen?: number;
  /** Whether the pod is in airplane mode. */
  isFlightMode?: boolean | null;
  installedFirmwareVersion?: string;
  /** Whether the server demands a firmware update. */
  forcePodUpdate?: boolean;
  /** One of `DeviceType`. */
  deviceType?: number | null;
  /** The number of the latest session on the pod when it was paired; 0 for newer pods. */
  lastSession?: number;
  /** Only newer pods have a device id and a serial. */
  deviceId?: string;
  serial?: string;
}
