export const PodMode = { Unknown: 0, Charging: 1, Standby: 2, Active: 3, ConnectionLost: 4 } as const;
export type PodMode = (typeof PodMode)[keyof typeof PodMode];

const MODES = new Map<unknown, PodMode>([
  [1, PodMode.Charging],
  [2, PodMode.Charging],
  [3, PodMode.Standby],
  [4, PodMode.Standby],
  [5, PodMode.Standby],
  [6, PodMode.Active],
  [7, PodMode.Active],
  [8, PodMode.Active],
]);

/** Translates the mode number that a pod reports. */
export const podModeFromRaw = (rawMode: unknown) => MODES.get(rawMode) ?? PodMode.Unknown;

export const DataTransferMode = { Inactive: 0, Syncing: 1, UpdatingFirmware: 2 } as const;
export type DataTransferMode = (typeof DataTransferMode)[keyof typeof DataTransferMode];
