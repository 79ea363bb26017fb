import {
  STORE_LINK,
  SYSTEM_DEVICE_OPTIONS,
  SYSTEM_NO_DEVICE_DATA,
  SYSTEM_SETTINGS,
} from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { isRecord } from '@/core/isRecord';
import { type AppThunk, ofNobody } from '@/core/store/AppThunk';
import {
  DEVICE_OPTIONS_FAILED,
  DEVICE_OPTIONS_SUCCESS,
  LOAD_STORE_LINK_FAILED,
  LOAD_STORE_LINK_SUCCESS,
  LOAD_SYSTEM_SETTINGS_FAILED,
  LOAD_SYSTEM_SETTINGS_SUCCESS,
  NO_DEVICE_DATA_FAILED,
  NO_DEVICE_DATA_SUCCESS,
} from './utilSlice';

interface Outcome {
  received: (data: Readonly<Record<string, unknown>>) => { type: string };
  failed: (reason?: unknown) => { type: string };
}

const load = (path: string, { received, failed }: Outcome): AppThunk<Promise<void>> =>
  ofNobody(async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(path);
      dispatch(isRecord(data) ? received(data) : failed());
    } catch (error) {
      dispatch(failed(failureOf(error).message));
    }
  });

export const loadStoreLink = () =>
  load(STORE_LINK, {
    received: ({ purchaseRunvikLink }) =>
      typeof purchaseRunvikLink === 'string' && purchaseRunvikLink
        ? LOAD_STORE_LINK_SUCCESS(purchaseRunvikLink)
        : LOAD_STORE_LINK_FAILED(undefined),
    failed: LOAD_STORE_LINK_FAILED,
  });

export const loadSystemSettings = () =>
  load(SYSTEM_SETTINGS, { received: LOAD_SYSTEM_SETTINGS_SUCCESS, failed: LOAD_SYSTEM_SETTINGS_FAILED });

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export const loadDeviceOptionData = () =>
  load(SYSTEM_DEVICE_OPTIONS, {
    received: (data) =>
      DEVICE_OPTIONS_SUCCESS({
        podCarouselData: listOf(data.podCarouselData),
        podAppDescriptionCarouselData: listOf(data.podAppDescriptionCarouselData),
        deviceCompareData: listOf(data.deviceCompareData),
      }),
    failed: () => DEVICE_OPTIONS_FAILED(),
  });

export const loadNoDeviceData = () =>
  load(SYSTEM_NO_DEVICE_DATA, {
    received: (data) =>
      NO_DEVICE_DATA_SUCCESS({
        welcomeCards: listOf(data.welcomeCards),
        aboutRunvikCards: listOf(data.aboutRunvikCards),
        getStartedCards: listOf(data.getStartedCards),
      }),
    failed: () => NO_DEVICE_DATA_FAILED(),
  });
