import { load } from '@/core/api/answers/load';
import { OWNED_LIVE_DEVICES } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import { logDebugInfo, logError } from '@/core/log';
import { perSession } from '@/core/session/perSession';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import {
  requestBluetoothPermissions,
  showBluetoothPermissionAlertError,
} from '@/pod/bluetooth/bluetoothPermissions';
import { requestLocationPermission } from '@/pod/bluetooth/locationPermission';
import { withSilenceTimeout } from '@/pod/link/withSilenceTimeout';
import {
  k5CleanReadDataResponse,
  READING_WINDOW_S,
  scanForK5Devices,
  ThresholdBands,
} from '@/pod/newer/device';
import {
  DATA_SCAN_COMPLETE,
  DATA_SCAN_START,
  DEVICES_SCAN_COMPLETE,
  DEVICES_SCAN_START,
  LIVE_DATA_SESSION_END,
  LIVE_DATA_SESSION_START,
  OWNED_DEVICES_SUCCESS,
  UPDATE_DEVICE_DATA,
} from './k5LiveSlice';
import { getOwnedScannedDevices, OwnedDevice } from './OwnedDevice';

/** A scan that ends at once looks as if nothing had happened. */
const MIN_SCAN_MS = 5000;

/** Longer than the devices need to answer. Without a limit, the phone might wait forever for one out of range. */
const READING_TIMEOUT_MS = (READING_WINDOW_S + 30) * 1000;

/** Sends one request to the devices, and stores what they answer. */
const requestReadings =
  (ids: readonly string[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { orbaniApi }) => {
    const { devices } = getState().k5Live;
    const answer = await orbaniApi.readDeviceData(ids, ThresholdBands, READING_WINDOW_S);
    const readings = Object.entries(k5CleanReadDataResponse(answer) ?? {});
    const validReadings = readings.filter(([, { error }]) => !error);
    logDebugInfo(`${validReadings.length} of ${ids.length} live devices answered`);
    // An answer that comes after the time limit is still used, unless a later reading has brought newer values.
    if (getState().k5Live.devices === devices) {
      dispatch(UPDATE_DEVICE_DATA(Object.fromEntries(validReadings)));
    }
    return validReadings.length > 0;
  };

/** The reading that was started last. The next one waits for it, as the devices answer only one at a time. */
const readingQueue = perSession(() => ({ last: Promise.resolve(false) }));

/** Reads the given devices, or all that are known. Resolves to true when at least one answered. */
export const readDeviceData =
  (deviceIds?: string | readonly string[]): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const read = async () => {
      dispatch(DATA_SCAN_START());
      const ids = deviceIds === undefined ? Object.keys(getState().k5Live.devices) : [deviceIds].flat();
      const hasRead = await withSilenceTimeout(
        () => dispatch(requestReadings(ids)),
        READING_TIMEOUT_MS,
      ).catch((error: unknown) => {
        logError(error);
        return false;
      });
      dispatch(DATA_SCAN_COMPLETE());
      return hasRead;
    };
    const queue = readingQueue();
    queue.last = queue.last.then(read);
    return queue.last;
  };

const ensureScanPermissions = async () => {
  if (!(await requestBluetoothPermissions())) {
    showBluetoothPermissionAlertError();
    return false;
  }
  await requestLocationPermission();
  return true;
};

/** The devices of the coach's account. The last list stays on the phone, for pitches without a network. */
export const loadOwnedDevices = () => load(OWNED_LIVE_DEVICES, listOf(OwnedDevice), OWNED_DEVICES_SUCCESS);

/** Finds out which of the account's devices are in range, and reads them. */
const findOwnedDevices = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!(await ensureScanPermissions())) {
    return false;
  }
  await dispatch(loadOwnedDevices());
  const scanned = await dispatch(scanForK5Devices());
  const ids = getOwnedScannedDevices(getState().k5Live.ownedDevicesInfo, scanned).map(({ id }) => id);
  return ids.length > 0 && dispatch(readDeviceData(ids));
};

/** Looks for the pods of the coach's account and reads them. Resolves to true when at least one answered. */
export const scanForDevices = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  dispatch(DEVICES_SCAN_START());
  const minimumDuration = sleep(MIN_SCAN_MS);
  // The screen shows a scan that has failed like one that has found nothing.
  const hasRead = await dispatch(findOwnedDevices()).catch(() => false);
  await minimumDuration;
  dispatch(DEVICES_SCAN_COMPLETE());
  return hasRead;
};

export const startLiveDataSession = LIVE_DATA_SESSION_START;
export const stopLiveDataSession = LIVE_DATA_SESSION_END;
