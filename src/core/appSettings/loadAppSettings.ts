import * as v from 'valibot';
import { load } from '@/core/api/answers/load';
import {
  STORE_LINK,
  SYSTEM_DEVICE_OPTIONS,
  SYSTEM_NO_DEVICE_DATA,
  SYSTEM_SETTINGS,
} from '@/core/api/endpoints';
import { withoutSession } from '@/core/store/AppThunk';
import { DeviceOptions, NoDeviceInfo } from './DeviceOptions';
import { SystemSettings } from './SystemSettings';
import {
  DEVICE_OPTIONS_SUCCESS,
  LOAD_STORE_LINK_SUCCESS,
  LOAD_SYSTEM_SETTINGS_SUCCESS,
  NO_DEVICE_DATA_SUCCESS,
} from './utilSlice';

/* Settings that all users share. When a load fails, the last ones stay. */

const StoreLink = v.object({ purchaseRunvikLink: v.pipe(v.string(), v.nonEmpty()) });

export const loadStoreLink = () =>
  withoutSession(
    load(STORE_LINK, StoreLink, ({ purchaseRunvikLink }) => LOAD_STORE_LINK_SUCCESS(purchaseRunvikLink)),
  );

export const loadSystemSettings = () =>
  withoutSession(load(SYSTEM_SETTINGS, SystemSettings, LOAD_SYSTEM_SETTINGS_SUCCESS));

export const loadDeviceOptionData = () =>
  withoutSession(load(SYSTEM_DEVICE_OPTIONS, DeviceOptions, DEVICE_OPTIONS_SUCCESS));

export const loadNoDeviceData = () =>
  withoutSession(load(SYSTEM_NO_DEVICE_DATA, NoDeviceInfo, NO_DEVICE_DATA_SUCCESS));
