import { isRecord } from '@/core/isRecord';
import type { PodRecord } from '@/pod/PodRecord';
import { isRunvikPodFromLocalName } from '@/pod/podBrand';

/** The server writes a flag as a number, a text or a flag. */
const isOne = (value: unknown) => value === 1 || value === '1' || value === true;

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

const wholeNumberOf = (value: unknown) => Number.parseInt(String(value), 10) || 0;

/** The first of the user's pods as the server lists them; null when it lists none. */
export const podRecordFrom = (answer: unknown): PodRecord | null => {
  const record: unknown = Array.isArray(answer) ? answer[0] : undefined;
  if (!isRecord(record) || typeof record.uuid !== 'string' || record.uuid === '') {
    return null;
  }
  const localName = typeof record.localName === 'string' ? record.localName : null;
  return {
    uuid: record.uuid,
    bleAddress: textOf(record.bleAddress),
    lastSessionNumber: wholeNumberOf(record.lastSessionNumber),
    lastSeen: 0,
    localName,
    isFlightMode: record.isFlightMode === null ? null : isOne(record.isFlightMode),
    installedFirmwareVersion: textOf(record.installedFirmware),
    forcePodUpdate: isOne(record.forcePodUpdate) && isRunvikPodFromLocalName(localName),
    deviceType: wholeNumberOf(record.deviceType) || null,
  };
};
