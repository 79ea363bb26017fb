/** Pods count time in tenths of a second since 31 December 2016, 00:00 UTC. */
const POD_EPOCH_MS = Date.UTC(2016, 11, 31);

export const podTimeToMs = (tenths: number) => POD_EPOCH_MS + tenths * 100;

export const msToPodTime = (ms: number) => (ms - POD_EPOCH_MS) / 100;
