import { MixpanelInstance } from '../core/analytics/MixpanelInstance';
import type { Api } from '../core/api/Api';
import { absoluteUrl } from '../core/api/baseUrl';
import { commonHeaders } from '../core/api/commonHeaders';
import { POD, UNPAIR_POD } from '../core/api/endpoints';
import { EnvConfig } from '../core/config/EnvConfig';
import { isRecord } from '../core/isRecord';
import { logError } from '../core/log';
import type { AppAction, AppThunk } from '../core/store/AppThunk';
import { allowScreenToSleep } from '../platform/screenAwake';
import { SET_KINETAG_USER } from '../profile/userData/actions';
import {
  LOAD_POD_FAIL,
  LOAD_POD_SUCCESS,
  PAIR_POD_CANCELLED,
  PAIR_POD_FAIL,
  PAIR_POD_START,
  PAIR_POD_SUCCESS_CHANGE,
  PAIRING_ERROR,
  PairingErrors,
  SCANNING,
  SET_SILENT_LOADING,
  UNPAIR_POD_FAIL,
  UNPAIR_POD_SUCCESS,
} from './actions';
import { BleManager } from './BleManager';
import { requestBluetoothPermissions, showBluetoothPermissionAlertError } from './bluetoothPermissions';
import { requestLocationPermission } from './locationPermission';
import { messageOf } from './messageOf';
import { disconnectFromPairedPod } from './newer/device';
import { k5ScanForDeviceDetails, k5searchAndPair } from './newer/pairing';
import { DeviceType, type PodRecord } from './PodRecord';
import { AnalyticsPairingErrorReasons, trackPairingError } from './pairingReport';
import { updateFirmwareVersion } from './podServer';
import { getPodFullState } from './podState';
import { podRecordFrom } from './serverPod';

const MOST_READINGS = 3;

/** Counts the pairings, so that a cancelled one can tell that nobody waits for it. */
let latestPairing = 0;

const readUsersPod = async (api: Api) => podRecordFrom((await api.get(POD)).data);

/** Takes the user's pod from the server and begins to read it. */
export const loadPod =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    dispatch(SET_SILENT_LOADING(true));
    try {
      const pod = await readUsersPod(api);
      if (pod && getState().bleStatus.bluetoothAdapterEnabled) {
        dispatch(
          pod.deviceType === DeviceType.K5
            ? k5ScanForDeviceDetails(pod)
            : getPodFullState(pod, pod.lastSessionNumber, false, true),
        );
      } else {
        dispatch(SET_SILENT_LOADING(false));
      }
      dispatch(LOAD_POD_SUCCESS(pod));
    } catch (error) {
      dispatch(LOAD_POD_FAIL(messageOf(error)));
      dispatch(SET_SILENT_LOADING(false));
    }
  };

export const unpairPod =
  (uuid: string): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(disconnectFromPairedPod());
    try {
      await api.delete(UNPAIR_POD({ mpuId: uuid }));
      dispatch(UNPAIR_POD_SUCCESS());
      return true;
    } catch (error) {
      dispatch(UNPAIR_POD_FAIL(messageOf(error)));
      return false;
    }
  };

const reportPairingFailure =
  (failure: AppAction, reason: string): AppThunk =>
  (dispatch) => {
    dispatch(failure);
    trackPairingError(reason);
    dispatch(PAIR_POD_SUCCESS_CHANGE(false));
  };

/** What the found pod told of itself. */
const podFromReply = (reply: string): PodRecord => {
  const record: unknown = JSON.parse(reply);
  if (!isRecord(record) || typeof record.uuid !== 'string' || record.uuid === '') {
    throw new Error('The pod did not say which one it is');
  }
  const { uuid, localName, lastSession } = record;
  return {
    uuid,
    localName: typeof localName === 'string' ? localName : null,
    lastSession: typeof lastSession === 'number' ? lastSession : 0,
  };
};

/** Lets the pod's module find a pod and register it for the user. */
const findClassicPod = async (api: Api) => {
  const [userId = '', token = ''] = (api.token ?? '').split(':');
  const { appVersion = '' } = commonHeaders(POD, null);
  return podFromReply(
    await BleManager.searchAndPair(Number.parseInt(userId, 10), token, appVersion, absoluteUrl(POD)),
  );
};

const reportFailedSearch = (error: unknown) => {
  const message = messageOf(error);
  // The module tells in this way how many pods it found, all of them registered to others.
  const numDevicesFound = Number.parseInt(message, 10);
  return numDevicesFound > 0
    ? reportPairingFailure(
        PAIRING_ERROR({ numDevicesFound, reason: PairingErrors.AlreadyRegistered }),
        AnalyticsPairingErrorReasons.PodAlreadyRegisted,
      )
    : reportPairingFailure(PAIR_POD_FAIL(), message);
};

/** Pairs a classic pod; one that cannot be read afterwards is given back. */
export const runvikStrvSearchAndPair =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const pairing = latestPairing;
    let pod: PodRecord;
    try {
      pod = await findClassicPod(api);
    } catch (error) {
      if (pairing === latestPairing) {
        dispatch(reportFailedSearch(error));
      }
      return false;
    }
    for (let reading = 0; reading < MOST_READINGS && pairing === latestPairing; reading++) {
      await dispatch(getPodFullState(pod, pod.lastSession, false, false, true));
      const { pairedPod, firmwareVersion } = getState().pod;
      if (pairedPod && firmwareVersion && firmwareVersion !== 'unknown') {
        return true;
      }
    }
    if (pairing !== latestPairing) {
      await api.delete(UNPAIR_POD({ mpuId: pod.uuid })).catch(logError);
      return false;
    }
    await dispatch(unpairPod(pod.uuid));
    dispatch(
      reportPairingFailure(
        PAIRING_ERROR({ uuid: pod.uuid, reason: PairingErrors.ScanFailed }),
        AnalyticsPairingErrorReasons.PodScanFailed,
      ),
    );
    return false;
  };

/** A newer pod may be registered although it could not be read; the server then tells of it. */
const pairNewerPod =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    if (!EnvConfig.K5_DEBUG_ENABLED || !(await dispatch(k5searchAndPair()))) {
      return false;
    }
    if (!getState().pod.pairedPod) {
      dispatch(LOAD_POD_SUCCESS(await readUsersPod(api).catch(() => null)));
    }
    return getState().pod.pairedPod !== null;
  };

/** Pairs a pod. Answers nothing when the user lets the app search for none. */
export const searchAndPair = (): AppThunk<Promise<boolean | undefined>> => async (dispatch, getState) => {
  latestPairing += 1;
  const pairing = latestPairing;
  dispatch(PAIR_POD_START());
  dispatch(SCANNING());
  MixpanelInstance.track('Pod Search Started');
  if (!(await requestBluetoothPermissions())) {
    showBluetoothPermissionAlertError();
    dispatch(reportPairingFailure(PAIR_POD_FAIL(), AnalyticsPairingErrorReasons.PodPairingFailed));
    return undefined;
  }
  await requestLocationPermission();
  const isPaired = (await dispatch(pairNewerPod())) || (await dispatch(runvikStrvSearchAndPair()));
  const { pairedPod, firmwareVersion } = getState().pod;
  allowScreenToSleep(true).catch(logError);
  if (!isPaired || !pairedPod || pairing !== latestPairing) {
    return false;
  }
  dispatch(SET_KINETAG_USER(true));
  MixpanelInstance.track('Pod Paired', { ...pairedPod });
  dispatch(updateFirmwareVersion(pairedPod, firmwareVersion?.slice(0, 5)));
  dispatch(PAIR_POD_SUCCESS_CHANGE(true));
  return true;
};

export const cancelPairing = (): AppThunk => (dispatch) => {
  latestPairing += 1;
  BleManager.stopDeviceScan();
  dispatch(PAIR_POD_CANCELLED());
};

export const resetPodPairSuccessState = (): AppThunk => (dispatch) => {
  dispatch(PAIR_POD_SUCCESS_CHANGE(null));
};
