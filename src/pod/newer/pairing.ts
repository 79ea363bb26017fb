import { POD } from '@/core/api/endpoints';
import { isRefused } from '@/core/api/RequestFailure';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { allowScreenToSleep } from '@/platform/device/screenAwake';
import type { OrbaniDevice } from '@/platform/pod/orbaniApi';
import {
  requestBluetoothPermissions,
  showBluetoothPermissionAlertError,
} from '@/pod/bluetooth/bluetoothPermissions';
import { isWanted } from '@/pod/classic/readPod';
import { messageOf } from '@/pod/link/messageOf';
import { DeviceType, type PodRecord } from '@/pod/PodRecord';
import { giveBackPod } from '@/pod/pairing/giveBackPod';
import { AnalyticsPairingErrorReasons, trackPairingError } from '@/pod/pairing/pairingReport';
import { podRecordFrom } from '@/pod/pairing/serverPod';
import {
  CHECKING_POD_FAILED,
  CHECKING_POD_SUCCESS,
  PAIRING_ERROR,
  PairingErrors,
  REFRESHING_POD_RUNNING,
  SET_SILENT_LOADING,
} from '@/pod/podActions';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { getDeviceBleId, readDeviceData, scanForK5Devices } from './device';

/** A newer pod tells no mode of its own; one that answers stands by. */
export const StandbyPodMode = 3;

/** A pod in range that might become the user's. */
type Candidate = PodRecord & Required<Pick<PodRecord, 'deviceId' | 'serial'>>;

const candidateOf = ({ id, name }: OrbaniDevice): Candidate[] =>
  name ? [{ uuid: name, localName: name, serial: name, deviceId: id, lastSession: 0 }] : [];

/**
 * Registers a pod for the user and answers whether it is his. Rejects when the server could not be asked:
 * the pod may be free, and the next one in range is not the one to take in its place.
 */
export const pairPod =
  ({ uuid, deviceId, localName, serial }: Candidate): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const body = { uuid, bleAddress: deviceId, localName, deviceType: DeviceType.K5, serial };
    try {
      return (await api.post(POD, body)).status === 200;
    } catch (error) {
      const isTaken = isRefused(error);
      const reason = isTaken ? PairingErrors.AlreadyRegistered : PairingErrors.ScanFailed;
      dispatch(PAIRING_ERROR({ uuid, reason }));
      trackPairingError(
        isTaken
          ? AnalyticsPairingErrorReasons.PodAlreadyRegisted
          : AnalyticsPairingErrorReasons.PodPairingFailed,
      );
      if (isTaken) {
        return false;
      }
      throw error;
    }
  };

const failReading =
  (pod: PodRecord, message: string): AppThunk =>
  (dispatch, _getState, { api }) => {
    dispatch(CHECKING_POD_FAILED(message));
    logPodInformationToServer(api, {
      logType: 'Error - Getting K5 device data',
      pod,
      snapshots: [],
      message,
    });
  };

/** Reads the pod's state into the store, which thereby takes the pod as the paired one. */
export const k5ScanForDeviceDetails =
  (pod: PodRecord, pairing?: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    dispatch(REFRESHING_POD_RUNNING());
    try {
      if (!(await requestBluetoothPermissions())) {
        showBluetoothPermissionAlertError();
        throw new Error('Bluetooth permissions to scan and connect not granted');
      }
      const deviceId = await dispatch(getDeviceBleId(pod));
      const reading = deviceId && (await dispatch(readDeviceData(deviceId)));
      if (!reading) {
        throw new Error('Error reading K5 device details');
      }
      if (!isWanted(getState().pod, pod, pairing)) {
        return;
      }
      dispatch(
        CHECKING_POD_SUCCESS({
          pod: { ...pod, deviceId },
          podMode: StandbyPodMode,
          activeFolderNumber: pod.lastSessionNumber ?? 0,
          batteryLevel: reading.isInDownloadMode ? null : reading.battery,
          firmware: null,
          // The sessions are listed apart from this, and may well wait on the pod.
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
      if (isWanted(getState().pod, pod, pairing)) {
        dispatch(failReading(pod, messageOf(error)));
      }
    } finally {
      dispatch(SET_SILENT_LOADING(false));
    }
  };

/** Registers the nearest pod that nobody else has, unless the user gives the search up. */
const pairNearest =
  (devices: readonly OrbaniDevice[], pairing: AbortSignal): AppThunk<Promise<Candidate | undefined>> =>
  async (dispatch, _getState, { api }) => {
    const nearestFirst = [...devices].sort((a, b) => b.rssi - a.rssi);
    for (const pod of nearestFirst.flatMap(candidateOf)) {
      if (pairing.aborted) {
        return undefined;
      }
      const log = (logType: string, message: string) =>
        logPodInformationToServer(api, { logType, pod, snapshots: [], message });

      log('Pairing K5 Pod', 'Attempting to Pair Pod');
      if (await dispatch(pairPod(pod))) {
        log('Success - Pairing K5 Pod', 'Successfully paired K5 Pod');
        return pod;
      }
      log('Failed - Pairing K5 Pod', 'Failed to pair K5 Pod');
    }
    return undefined;
  };

/** Answers whether the server has the registered pod; the store has it too when it could be read. */
const readRegisteredPod =
  (candidate: Candidate, pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const { status, data } = await api.get(POD);
    if (status === 200 && !pairing.aborted) {
      await dispatch(k5ScanForDeviceDetails({ ...candidate, ...podRecordFrom(data) }, pairing));
    }
    return status === 200;
  };

/** Answers whether a newer pod is now the user's. A pod that he no longer waits for is given back. */
export const k5searchAndPair =
  (pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      const candidate = await dispatch(pairNearest(await dispatch(scanForK5Devices()), pairing));
      if (!candidate) {
        return false;
      }
      allowScreenToSleep(true).catch(logError);
      const isPaired = await dispatch(readRegisteredPod(candidate, pairing)).catch(() => false);
      if (pairing.aborted) {
        await dispatch(giveBackPod(candidate.uuid));
      }
      return isPaired && !pairing.aborted;
    } catch (error) {
      logError(error);
      return false;
    }
  };
