import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { RootState } from '@/app/rootReducer';
import { percentOf } from '@/core/figures';
import type { LiveDevice } from './LiveDevice';

/** The names and limits of the values that the pods measure during a live session. */
export const CONFIG = {
  parameterNames: {
    distance: 'Distance',
    highSpeedDistance: 'High Speed Distance',
    playerLoad: 'Player Load',
    acceleration: 'Accelerations',
    deceleration: 'Decelerations',
    distancePerMinute: 'Distance per Minute',
    velocityEfforts: 'Velocity Efforts',
    timeInRedZone: 'Time In Red Zone',
    maxSpeed: 'Max Velocity',
    maxHeartRate: 'Max Heart Rate',
    heartRate: 'Heart Rate',
    percentMaxVel: 'Max Velocity (% Max)',
  },
  parameterShortNames: {
    distance: 'Distance',
    highSpeedDistance: 'High Speed Dist.',
    playerLoad: 'Player Load',
    acceleration: 'Accelerations',
    deceleration: 'Decelerations',
    distancePerMinute: 'Dist. / Min.',
    velocityEfforts: 'Vel. Efforts',
    timeInRedZone: 'Red Zone Min.',
    maxSpeed: 'Max Vel.',
    maxHeartRate: 'Max HR',
    heartRate: 'Heart Rate',
    percentMaxVel: '% Max Vel.',
  },
  thresholds: {
    distance: { max: 5000, step: 100 },
    highSpeedDistance: { max: 5000, step: 100, bands: 8 },
    playerLoad: { max: 1000, step: 50 },
    acceleration: { max: 50, step: 1, bands: 3 },
    deceleration: { max: 50, step: 1, bands: 3 },
    distancePerMinute: { max: 500, step: 20 },
    velocityEfforts: { max: 50, step: 1, bands: 8 },
    timeInRedZone: { max: 1800, step: 60, bands: 8 },
    maxSpeed: { max: 12, step: 1 },
    percentMaxVel: { max: 100, step: 1 },
  },
  /** The age in seconds from which a reading is of medium or of low quality. */
  dataQuality: { medium: 30, low: 60 },
} as const;

/** In the order of their pages. The heart rate has no thresholds in `CONFIG`, and therefore no page. */
const PARAMETERS = [
  'distance',
  'highSpeedDistance',
  'velocityEfforts',
  'acceleration',
  'deceleration',
  'maxSpeed',
  'playerLoad',
  'timeInRedZone',
  'heartRate',
] as const;

type Parameter = (typeof PARAMETERS)[number];

export interface LiveDeviceRow {
  id: string;
  name: string;
  value: number;
  seenAt: number | undefined;
  /** The value in percent of the best one among the session's devices. */
  percent: number;
}

export interface LiveParameterPage {
  id: Parameter;
  name: string;
  shortName: string;
  devices: readonly LiveDeviceRow[];
}

export type DataQuality = 'high' | 'medium' | 'low';

/** How fresh a device's data is. Without `seenAt` it counts as old. */
export const getDataQuality = (seenAt: number | undefined, now: number = Date.now()): DataQuality => {
  const age = (now - (seenAt ?? Number.NEGATIVE_INFINITY)) / 1000;
  if (age < CONFIG.dataQuality.medium) {
    return 'high';
  }
  return age < CONFIG.dataQuality.low ? 'medium' : 'low';
};

/** The time at which a device was last seen, as text. Undefined while the device still answers. */
export const lastSeenTime = (seenAt: number | undefined, now: number) => {
  if (getDataQuality(seenAt, now) !== 'low') {
    return undefined;
  }
  return seenAt === undefined ? '–' : dayjs(seenAt).format('HH:mm');
};

export const selectIsScanningDevices = ({ k5Live }: RootState) => k5Live.isScanningDevices;
export const selectHasLiveSessionStarted = ({ k5Live }: RootState) => k5Live.hasLiveSessionStarted;
export const selectDevicesCount = ({ k5Live }: RootState) => k5Live.devicesCount;
export const selectDevices = ({ k5Live }: RootState) => k5Live.devices;
const selectStartedAt = ({ k5Live }: RootState) => k5Live.startedAt;
export const selectSortOrder = ({ k5Live }: RootState) => k5Live.sortOrder;

/** What decides whether the start button is shown and enabled. */
export const selectStartDevicesSelector = createSelector(
  [selectDevicesCount, selectIsScanningDevices, selectHasLiveSessionStarted],
  (devicesCount, isScanningDevices, hasLiveSessionStarted) => ({
    devicesCount,
    isScanningDevices,
    hasLiveSessionStarted,
  }),
);

/** Puts devices without a number after those that have one. */
const comparable = (value: number) => (Number.isFinite(value) ? value : Number.NEGATIVE_INFINITY);

const byValue = (a: LiveDeviceRow, b: LiveDeviceRow) => {
  const [first, second] = [comparable(a.value), comparable(b.value)];
  return first === second ? 0 : second - first;
};

const byName = (a: LiveDeviceRow, b: LiveDeviceRow) => {
  if (a.name === b.name) {
    return 0;
  }
  return a.name < b.name ? -1 : 1;
};

const QUALITIES: readonly DataQuality[] = ['high', 'medium', 'low'];

const byLastSeen = (now: number) => {
  const rank = ({ seenAt }: LiveDeviceRow) => QUALITIES.indexOf(getDataQuality(seenAt, now));
  return (a: LiveDeviceRow, b: LiveDeviceRow) => rank(a) - rank(b) || byValue(a, b);
};

/**
 * The devices that were read since the session started, or all devices while there is none. A device that
 * nobody wears must not set the scale of the bars.
 */
const devicesInSession = (devices: readonly LiveDevice[], startedAt: number) => {
  const read = devices.filter(({ seenAt = 0 }) => seenAt >= startedAt);
  return read.length > 0 ? read : devices;
};

const pageOf = (id: Parameter, devices: readonly LiveDevice[], startedAt: number): LiveParameterPage => {
  const values = devicesInSession(devices, startedAt)
    .map((device) => device[id])
    .filter(Number.isFinite);
  const best = Math.max(0, ...values);
  return {
    id,
    name: CONFIG.parameterNames[id],
    shortName: CONFIG.parameterShortNames[id],
    devices: devices.map(({ id: deviceId, name = '', seenAt, [id]: value }) => ({
      id: deviceId,
      name,
      value,
      seenAt,
      percent: Number.isFinite(value) ? percentOf(value, best) : 0,
    })),
  };
};

/** A page for each parameter, with all devices in the chosen order. */
export const selectSortedDataMetrics = createSelector(
  [selectDevices, selectSortOrder, selectStartedAt],
  (devices, sortOrder, startedAt): readonly LiveParameterPage[] => {
    const compare = { alphabetical: byName, lastSeen: byLastSeen(Date.now()), value: byValue }[sortOrder];
    return PARAMETERS.filter((id) => id in CONFIG.thresholds)
      .map((id) => pageOf(id, Object.values(devices), startedAt))
      .map((page) => ({ ...page, devices: [...page.devices].sort(compare) }));
  },
);
