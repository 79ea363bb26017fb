/** The pod families that the server knows. */
export const DeviceType = { STRIVON: null, RUNVIK: 2, WATCH: 3, K5: 4 } as const;

/** The pod that a user has paired. */
export interface PodRecord {
  uuid: string;
  /** Decides the brand; the earlier brand's pods may have none. */
  localName?: string | null;
  bleAddress?: string;
  /** The last session that the server holds from this pod. */
  lastSessionNumber?: number;
  lastSeen?: number;
  isFlightMode?: boolean | null;
  installedFirmwareVersion?: string;
  forcePodUpdate?: boolean;
  /** One of `DeviceType`. */
  deviceType?: number | null;
  /** What a pod told of itself while it was paired. */
  lastSession?: number;
  /** Newer pods only. */
  deviceId?: string;
  serial?: string;
}
