import type { AppThunk } from '@/core/store/AppThunk';
import { assertBluetoothPermissions } from '@/pod/bluetooth/bluetoothPermissions';
import type { PodRecord } from '@/pod/PodRecord';
import { watchReading } from '@/pod/pairing/watchReading';
import {
  CHECKING_POD_FAILED,
  CHECKING_POD_SUCCESS,
  REFRESHING_POD_RUNNING,
  SET_SILENT_LOADING,
} from '@/pod/podActions';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { getDeviceBleId, readDeviceData } from './device';

/**
 * Newer pods do not report a mode, so the app assumes standby for every pod that answers. This is a classic pod's
 * number for it, not a `PodMode`.
 */
export const StandbyPodMode = 3;

const failReading =
  (pod: PodRecord, error: unknown): AppThunk =>
  (dispatch, _getState, { api }) => {
    dispatch(CHECKING_POD_FAILED(error));
    logPodInformationToServer(api, {
      logType: 'Error - Getting K5 device data',
      pod,
      snapshots: [],
      message: error,
    });
  };

/** Reads the pod's state into the store, which makes it the paired pod. */
export const k5ScanForDeviceDetails =
  (pod: PodRecord, pairing?: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    dispatch(REFRESHING_POD_RUNNING());
    const isStillValid = watchReading(getState, pod, pairing);
    try {
      await assertBluetoothPermissions();
      const deviceId = await dispatch(getDeviceBleId(pod));
      const reading = deviceId && (await dispatch(readDeviceData(deviceId)));
      if (!reading) {
        throw new Error('Error reading K5 device details');
      }
      if (!isStillValid()) {
        return;
      }
      dispatch(
        CHECKING_POD_SUCCESS({
          pod: { ...pod, deviceId },
          podMode: StandbyPodMode,
          activeFolderNumber: pod.lastSessionNumber ?? 0,
          batteryLevel: reading.isInDownloadMode ? null : reading.battery,
          firmware: null,
          // This reading does not list the sessions, so the app continues to offer the known ones.
          newSnapshots: null,
        }),
      );
      logPodInformationToServer(api, {
        logType: 'Getting K5 device data',
        pod,
        snapshots: [],
        message: 'Getting pod state',
      });
    } catch (error) {
      if (isStillValid()) {
        dispatch(failReading(pod, error));
      }
    } finally {
      dispatch(SET_SILENT_LOADING(false));
    }
  };
