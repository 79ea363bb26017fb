import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { NOTIFICATIONS_RUNVIK_POLLING_INTERVAL, StoreUrl } from '@/core/config/AppConfig';
import { anyRecord, listOf, maybe, numeric } from '@/core/data/readers';

/** What the server says about the app as a whole; further members are kept as they come. */
export const SystemSettings = v.looseObject({
  /** Seconds. */
  notificationPollingInterval: maybe(numeric),
  /** What shared article links start with. */
  inviteHostAddress: maybe(v.string()),
});
export type SystemSettings = v.InferOutput<typeof SystemSettings>;

const text = maybe(v.string());

/** One slide of the page that presents the pods. */
export const PodFeature = v.object({
  title: text,
  description: text,
  /** A web address, or the name of a picture that comes with the app. */
  imageBackgroundSrc: text,
  bottomText: text,
});
export type PodFeature = v.InferOutput<typeof PodFeature>;

const cards = v.optional(v.fallback(listOf(anyRecord), []), []);

export const DeviceOptions = v.object({
  podCarouselData: v.optional(v.fallback(listOf(PodFeature), []), []),
  podAppDescriptionCarouselData: cards,
  deviceCompareData: cards,
});
export type DeviceOptions = v.InferOutput<typeof DeviceOptions>;

export const NoDeviceInfo = v.object({
  welcomeCards: cards,
  aboutRunvikCards: cards,
  getStartedCards: cards,
});
export type NoDeviceInfo = v.InferOutput<typeof NoDeviceInfo>;

export interface UtilState {
  storeLink: string;
  systemSettings: SystemSettings;
  runvikDeviceOptions: DeviceOptions;
  runvikNoDeviceInfo: NoDeviceInfo;
}

export const LOAD_STORE_LINK_SUCCESS = createAction<string>('loadStoreLinkSuccess');
export const LOAD_STORE_LINK_FAILED = createAction<string | undefined>('loadStoreLinkFailed');
export const LOAD_SYSTEM_SETTINGS_SUCCESS = createAction<SystemSettings>('LOAD_SYSTEM_SETTINGS_SUCCESS');
export const LOAD_SYSTEM_SETTINGS_FAILED = createAction<string | undefined>('LOAD_SYSTEM_SETTINGS_FAILED');
export const DEVICE_OPTIONS_SUCCESS = createAction<DeviceOptions>('DEVICE_OPTIONS_SUCCESS');
export const DEVICE_OPTIONS_FAILED = createAction('DEVICE_OPTIONS_FAILED');
export const NO_DEVICE_DATA_SUCCESS = createAction<NoDeviceInfo>('NO_DEVICE_DATA_SUCCESS');
export const NO_DEVICE_DATA_FAILED = createAction('NO_DEVICE_DATA_FAILED');

const initialState: UtilState = {
  storeLink: StoreUrl,
  systemSettings: { notificationPollingInterval: NOTIFICATIONS_RUNVIK_POLLING_INTERVAL },
  runvikDeviceOptions: { podCarouselData: [], podAppDescriptionCarouselData: [], deviceCompareData: [] },
  runvikNoDeviceInfo: { welcomeCards: [], aboutRunvikCards: [], getStartedCards: [] },
};

/** Nothing here is the user's own, so a sign-out changes nothing. */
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
