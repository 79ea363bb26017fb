import * as v from 'valibot';
import { failureOf } from '@/core/api/answers/RequestFailure';
import {
  STORE_LINK,
  SYSTEM_DEVICE_OPTIONS,
  SYSTEM_NO_DEVICE_DATA,
  SYSTEM_SETTINGS,
} from '@/core/api/endpoints';
import { check } from '@/core/data/check';
import { type AppAction, type AppThunk, withoutSession } from '@/core/store/AppThunk';
import { DeviceOptions, NoDeviceInfo } from './DeviceOptions';
import { SystemSettings } from './SystemSettings';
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

/** Loads settings that all users share. A failure leaves the last ones. Resolves to true when they arrived. */
const load = <const Schema extends v.GenericSchema>(
  path: string,
  schema: Schema,
  received: (data: v.InferOutput<Schema>) => AppAction,
  failed: (reason?: string) => AppAction,
): AppThunk<Promise<boolean>> =>
  withoutSession(async (dispatch, _getState, { api }) => {
    try {
      const data = check(schema, (await api.get(path)).data);
      dispatch(data === undefined ? failed() : received(data));
      return data !== undefined;
    } catch (error) {
      dispatch(failed(failureOf(error).message));
      return false;
    }
  });

const StoreLink = v.object({ purchaseRunvikLink: v.pipe(v.string(), v.nonEmpty()) });

export const loadStoreLink = () =>
  load(
    STORE_LINK,
    StoreLink,
    ({ purchaseRunvikLink }) => LOAD_STORE_LINK_SUCCESS(purchaseRunvikLink),
    LOAD_STORE_LINK_FAILED,
  );

export const loadSystemSettings = () =>
  load(SYSTEM_SETTINGS, SystemSettings, LOAD_SYSTEM_SETTINGS_SUCCESS, LOAD_SYSTEM_SETTINGS_FAILED);

export const loadDeviceOptionData = () =>
  load(SYSTEM_DEVICE_OPTIONS, DeviceOptions, DEVICE_OPTIONS_SUCCESS, () => DEVICE_OPTIONS_FAILED());

export const loadNoDeviceData = () =>
  load(SYSTEM_NO_DEVICE_DATA, NoDeviceInfo, NO_DEVICE_DATA_SUCCESS, () => NO_DEVICE_DATA_FAILED());
