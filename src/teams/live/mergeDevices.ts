import type { OrbaniReading } from '@/platform/pod/orbaniApi';
import type { DeviceReadings, LiveDevice, LiveDevices } from './LiveDevice';

/** A device before its first reading. */
const EMPTY_DEVICE: Omit<LiveDevice, 'id'> = {
  turnOnTime: '1970-01-01 00:00:00',
  distance: 0,
  highSpeedDistance: 0,
  timeInRedZone: 0,
  playerLoad: 0,
  acceleration: 0,
  deceleration: 0,
  velocityEfforts: 0,
  heartRate: 0,
  maxSpeed: 0,
  maxHeartRate: 0,
  distancePerMinute: 0,
  startingDistance: 0,
  startingHighSpeedDistance: 0,
  startingTimeInRedZone: 0,
  startingPlayerLoad: 0,
  startingAcceleration: 0,
  startingDeceleration: 0,
  startingVelocityEfforts: 0,
};

/** The values of which only the latest reading counts. */
const REPLACED_FIELDS = [
  'name',
  'rssi',
  'battery',
  'timestamp',
  'turnOnTime',
  'gpsEnabled',
  'mode',
  'isAlarmActive',
  'alarmTime',
  'appVersion',
  'hostVersion',
  'distance',
  'highSpeedDistance',
  'timeInRedZone',
  'playerLoad',
  'acceleration',
  'deceleration',
  'velocityEfforts',
  'isInDownloadMode',
  'heartRate',
] as const;

const replacedFieldsIn = (reading: OrbaniReading): Partial<LiveDevice> =>
  Object.fromEntries(
    REPLACED_FIELDS.flatMap((field) => (reading[field] === undefined ? [] : [[field, reading[field]]])),
  );

const larger = (known: number, read: number | undefined) => (read && read > known ? read : known);

/** A device that was switched on again starts another training, for which its earlier values don't count. */
const isSameTraining = ({ turnOnTime }: LiveDevice, reading: OrbaniReading) =>
  (reading.turnOnTime ?? turnOnTime) === turnOnTime;

const merge = (
  id: string,
  known: LiveDevice | undefined,
  reading: OrbaniReading,
  readAt: number,
): LiveDevice => {
  const base: LiveDevice = known && isSameTraining(known, reading) ? known : { id, ...EMPTY_DEVICE };
  const merged = { ...base, ...replacedFieldsIn(reading) };
  return {
    ...merged,
    tagName: merged.name,
    // A device that sends the same reading again has not been seen since.
    seenAt: merged.timestamp === known?.timestamp ? known?.seenAt : readAt,
    // A session that is known already keeps its first values.
    sessions: { ...reading.sessions, ...base.sessions },
    maxSpeed: larger(base.maxSpeed, reading.maxSpeed),
    maxHeartRate: larger(base.maxHeartRate, reading.maxHeartRate),
    startingTimeStamp: base.startingTimeStamp || reading.timestamp,
  };
};

/** Adds new readings to the known devices. Values that a reading lacks stay as they were. */
export const mergeDevices = (
  devices: LiveDevices,
  readings: DeviceReadings,
  readAt: number,
): LiveDevices => ({
  ...devices,
  ...Object.fromEntries(
    Object.entries(readings).map(([id, reading]) => [id, merge(id, devices[id], reading, readAt)]),
  ),
});
