import { createAction, createReducer } from '@reduxjs/toolkit';
import { NOTIFICATIONS_RUNVIK_POLLING_INTERVAL, StoreUrl } from '@/core/config/AppConfig';
import type { DeviceOptions, NoDeviceInfo } from './DeviceOptions';
import type { SystemSettings } from './SystemSettings';

export interface UtilState {
  storeLink: string;
  systemSettings: SystemSettings;
  runvikDeviceOptions: DeviceOptions;
  runvikNoDeviceInfo: NoDeviceInfo;
}

export const LOAD_STORE_LINK_SUCCESS = createAction<string>('loadStoreLinkSuccess');
export const LOAD_SYSTEM_SETTINGS_SUCCESS = createAction<SystemSettings>('LOAD_SYSTEM_SETTINGS_SUCCESS');
export const DEVICE_OPTIONS_SUCCESS = createAction<DeviceOptions>('DEVICE_OPTIONS_SUCCESS');
export const NO_DEVICE_DATA_SUCCESS = createAction<NoDeviceInfo>('NO_DEVICE_DATA_SUCCESS');

const initialState: UtilState = {
  storeLink: StoreUrl,
  systemSettings: { notificationPollingInterval: NOTIFICATIONS_RUNVIK_POLLING_INTERVAL },
  runvikDeviceOptions: { podCarouselData: [], podAppDescriptionCarouselData: [], deviceCompareData: [] },
  runvikNoDeviceInfo: { welcomeCards: [], aboutRunvikCards: [], getStartedCards: [] },
};

/** This slice holds no user data, so a sign-out doesn't reset it. */
export const utilReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(LOAD_STORE_LINK_SUCCESS, (state, { payload }) => {
      state.storeLink = payload;
    })
    .addCase(LOAD_SYSTEM_SETTINGS_SUCCESS, (state, { payload }) => {
      state.systemSettings = payload;
    })
    .addCase(DEVICE_OPTIONS_SUCCESS, (state, { payload }) => {
      state.runvikDeviceOptions = payload;
    })
    .addCase(NO_DEVICE_DATA_SUCCESS, (state, { payload }) => {
      state.runvikNoDeviceInfo = payload;
    });
});
