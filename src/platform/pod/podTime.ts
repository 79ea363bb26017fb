/** Pods count time in tenths of a second from the end of 2016. */
const POD_EPOCH_MS = Date.UTC(2016, 11, 31);

export const podTimeToMs = (tenths: number) => POD_EPOCH_MS + tenths * 100;

export const msToPodTime = (ms: number) => (ms - POD_EPOCH_MS) / 100;
