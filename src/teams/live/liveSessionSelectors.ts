import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { RootState } from '@/app/rootReducer';
import type { LiveDevice } from './LiveDevice';

/** What a session shows live. Only a parameter with thresholds has a page. */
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
  /** The age of a reading in seconds from which on it is worth less. */
  dataQuality: { medium: 30, low: 60 },
} as const;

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
  timestamp: string | undefined;
  /** Of the best value among all devices. */
  percent: number;
}

export interface LiveParameterPage {
  id: Parameter;
  name: string;
  shortName: string;
  devices: readonly LiveDeviceRow[];
}

export type DataQuality = 'high' | 'medium' | 'low';

/** How fresh a reading is. One without a readable time counts as old. */
export const getDataQuality = (timestamp: string | undefined, now: number = Date.now()): DataQuality => {
  const age = timestamp ? dayjs(now).diff(dayjs(timestamp), 'second') : Number.NaN;
  if (age < CONFIG.dataQuality.medium) {
    return 'high';
  }
  return age < CONFIG.dataQuality.low ? 'medium' : 'low';
};

/** When a device that no longer answers was last read; undefined while it answers. */
export const timeOfSilence = (timestamp: string | undefined, now: number) => {
  if (getDataQuality(timestamp, now) !== 'low') {
    return undefined;
  }
  const lastReading = dayjs(timestamp ?? '');
  return lastReading.isValid() ? lastReading.format('HH:mm') : '–';
};

export const selectIsScanningDevices = ({ k5Live }: RootState) => k5Live.isScanningDevices;
export const selectHasLiveSessionStarted = ({ k5Live }: RootState) => k5Live.hasLiveSessionStarted;
export const selectDevicesCount = ({ k5Live }: RootState) => k5Live.devicesCount;
export const selectDevices = ({ k5Live }: RootState) => k5Live.devices;
export const selectSortOrder = ({ k5Live }: RootState) => k5Live.sortOrder;

/** What the start of a session depends on. */
export const selectStartDevicesSelector = createSelector(
  [selectDevicesCount, selectIsScanningDevices, selectHasLiveSessionStarted],
  (devicesCount, isScanningDevices, hasLiveSessionStarted) => ({
    devicesCount,
    isScanningDevices,
    hasLiveSessionStarted,
  }),
);

/** Devices without a number for a parameter come after those that have one. */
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
  const rank = ({ timestamp }: LiveDeviceRow) => QUALITIES.indexOf(getDataQuality(timestamp, now));
  return (a: LiveDeviceRow, b: LiveDeviceRow) => rank(a) - rank(b) || byValue(a, b);
};

const pageOf = (id: Parameter, devices: readonly LiveDevice[]): LiveParameterPage => {
  const values = devices.map((device) => device[id]).filter(Number.isFinite);
  const best = Math.max(0, ...values);
  return {
    id,
    name: CONFIG.parameterNames[id],
    shortName: CONFIG.parameterShortNames[id],
    devices: devices.map(({ id: deviceId, name = '', timestamp, [id]: value }) => ({
      id: deviceId,
      name,
      value,
      timestamp,
      percent: best > 0 && Number.isFinite(value) ? Math.round((value / best) * 100) : 0,
    })),
  };
};

/** A page for each parameter, with all devices in the chosen order. */
export const selectSortedDataMetrics = createSelector(
  [selectDevices, selectSortOrder],
  (devices, sortOrder): readonly LiveParameterPage[] => {
    const inOrder = { alphabetical: byName, lastSeen: byLastSeen(Date.now()), value: byValue }[sortOrder];
    return PARAMETERS.filter((id) => id in CONFIG.thresholds)
      .map((id) => pageOf(id, Object.values(devices)))
      .map((page) => ({ ...page, devices: [...page.devices].sort(inOrder) }));
  },
);
