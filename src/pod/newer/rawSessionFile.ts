import { AppVersion } from '@/core/config/AppConfig';

/*
 * A newer pod's session is uploaded as a file made of blocks: a record that describes the device, the session's
 * bytes as the pod sent them, and a closing record. Each part begins with a new block.
 */

const BLOCK_SIZE = 1024;

const CALIBRATION = [
  '$DAcc+0=2066,$DAcc+1=-2066,$DAcc+2=2066,$DAcc-0=-2066,$DAcc-1=2066,$DAcc-2=-2066',
  '$DGyrZ0=0,$DGyrG0=0.061,$DGyrZ1=0,$DGyrG1=0.061,$DGyrZ2=0,$DGyrG2=0.061',
  '$DMag+0=0,$DMag+1=0,$DMag+2=0,$DMag-0=0,$DMag-1=0,$DMag-2=0',
];

export interface DeviceInformation {
  firmware: string;
  family: string;
  /** The pod's serial. */
  name: string;
}

const nulBytesAfter = (length: number) => '\0'.repeat((BLOCK_SIZE - (length % BLOCK_SIZE)) % BLOCK_SIZE);

/** The time in the phone's time zone, as "HH:mm:ss". */
const clockTimeOf = (unixSeconds: number) => new Date(unixSeconds * 1000).toTimeString().slice(0, 8);

const recordBlock = (fields: readonly string[]) => {
  const record = fields.map((field) => `${field},`).join('');
  return record + nulBytesAfter(record.length);
};

const commonFields = (
  { firmware, family, name }: DeviceInformation,
  createTime: number,
  /** How much of the serial's end the record contains: 5 characters in the header, only 4 in the footer. */
  idLength: number,
) => [
  `$Time:${Math.floor(createTime)}`,
  '$Source=HalvornOneApp',
  `$Version=${AppVersion}`,
  `$Firmware:${firmware}`,
  `$DeviceID:${name.slice(-idLength)}`,
  `$Family:${family}`,
  '$DownloadDevice="Bluetooth"',
];

/** The block that opens a file. */
export const createFileHeader = (device: DeviceInformation, createTime: number) =>
  recordBlock([`$Start:${clockTimeOf(createTime)}`, ...commonFields(device, createTime, 5), ...CALIBRATION]);

/** What follows the session's bytes: zero bytes that fill up their last block, and the closing record. */
export const createFileFooter = (device: DeviceInformation, dataLength: number, createTime: number) =>
  nulBytesAfter(dataLength) +
  recordBlock([
    `$Stop:${clockTimeOf(createTime)}`,
    ...commonFields(device, createTime, 4),
    '$DownloadErrorCount=0',
    ...CALIBRATION,
  ]);

/** One byte per character. */
export const bytesOf = (text: string) =>
  Uint8Array.from({ length: text.length }, (_, position) => text.charCodeAt(position));
