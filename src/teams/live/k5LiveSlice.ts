import { createAction, createReducer } from '@reduxjs/toolkit';
import type { DeviceReadings, LiveDevices } from './LiveDevice';
import { mergeDevices } from './mergeDevices';
import type { OwnedDevice } from './OwnedDevice';

export const DEVICES_SCAN_START = createAction('DEVICES_SCAN_START');
export const DEVICES_SCAN_COMPLETE = createAction('DEVICES_SCAN_COMPLETE');
export const OWNED_DEVICES_SUCCESS = createAction<readonly OwnedDevice[]>('OWNED_DEVICES_SUCCESS');
export const DATA_SCAN_START = createAction('DATA_SCAN_START');
export const DATA_SCAN_COMPLETE = createAction('DATA_SCAN_COMPLETE');
/** The payload contains only readings without an error. */
export const UPDATE_DEVICE_DATA = createAction(
  'UPDATE_DEVICE_DATA',
  (readings: DeviceReadings, readAt = Date.now()) => ({ payload: { readings, readAt } }),
);
export const SORT_ORDER_CHANGED = createAction<SortOrder>('SORT_ORDER_CHANGED');
export const LIVE_DATA_SESSION_START = createAction('LIVE_DATA_SESSION_START', (startedAt = Date.now()) => ({
  payload: startedAt,
}));
export const LIVE_DATA_SESSION_END = createAction('LIVE_DATA_SESSION_END');

export type SortOrder = 'value' | 'alphabetical' | 'lastSeen';

/** The pods that a coach follows while the players run. */
export interface K5LiveState {
  isScanningDevices: boolean;
  devicesCount: number;
  /** All devices that were read since the sign-in, by their id. */
  devices: LiveDevices;
  /** The ids of the devices that take part: all that were read, except those in download mode. */
  activeDevices: readonly string[];
  /** The ids of devices that the coach has switched off. Always empty, as the app has no control for this yet. */
  turnedOffDevices: readonly string[];
  sortOrder: SortOrder;
  hasLiveSessionStarted: boolean;
  /** When the session started, by the phone's clock. 0 before the first session. */
  startedAt: number;
  ownedDevicesInfo: readonly OwnedDevice[];
}

export const INITIAL_STATE: K5LiveState = {
  isScanningDevices: false,
  devicesCount: 0,
  devices: {},
  activeDevices: [],
  turnedOffDevices: [],
  sortOrder: 'alphabetical',
  hasLiveSessionStarted: false,
  startedAt: 0,
  ownedDevicesInfo: [],
};

/** Stores the readings. A device takes part again as soon as it can be read. */
const withReadings = (state: K5LiveState, readings: DeviceReadings, readAt: number): K5LiveState => {
  const ids = Object.keys(readings);
  if (ids.length === 0) {
    return state;
  }
  const devices = mergeDevices(state.devices, readings, readAt);
  const wasInDownloadMode = (id: string) => state.devices[id]?.isInDownloadMode;
  const wasTurnedOff = (id: string) => state.turnedOffDevices.includes(id);
  const isNew = (id: string) => !(id in state.devices);
  const joining = [...ids.filter(wasInDownloadMode), ...ids.filter(wasTurnedOff), ...ids.filter(isNew)];
  const active = new Set([...state.activeDevices, ...joining]);
  return {
    ...state,
    devices,
    devicesCount: Object.keys(devices).length,
    activeDevices: [...active].filter((id) => !devices[id]?.isInDownloadMode),
    turnedOffDevices: state.turnedOffDevices.filter((id) => !ids.includes(id)),
  };
};

export const liveDevicesReducer = createReducer(INITIAL_STATE, (builder) => {
  builder
    .addCase(DEVICES_SCAN_START, (state) => {
      state.isScanningDevices = true;
    })
    .addCase(DEVICES_SCAN_COMPLETE, (state) => {
      state.isScanningDevices = false;
    })
    .addCase(OWNED_DEVICES_SUCCESS, (state, { payload }) => ({ ...state, ownedDevicesInfo: payload }))
    .addCase(UPDATE_DEVICE_DATA, (state, { payload }) =>
      withReadings(state, payload.readings, payload.readAt),
    )
    .addCase(SORT_ORDER_CHANGED, (state, { payload }) => {
      state.sortOrder = payload;
    })
    .addCase(LIVE_DATA_SESSION_START, (state, { payload }) => {
      state.hasLiveSessionStarted = true;
      state.startedAt = payload;
    })
    .addCase(LIVE_DATA_SESSION_END, (state) => {
      state.hasLiveSessionStarted = false;
    });
});
