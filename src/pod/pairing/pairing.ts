import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { EnvConfig } from '@/core/config/EnvConfig';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_KINETAG_USER } from '@/core/user/userDataSlice';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import {
  requestBluetoothPermissions,
  showBluetoothPermissionAlertError,
} from '@/pod/bluetooth/bluetoothPermissions';
import { requestLocationPermission } from '@/pod/bluetooth/locationPermission';
import { runvikStrvSearchAndPair } from '@/pod/classic/pairing';
import { familyOf } from '@/pod/familyOf';
import { BleManager } from '@/pod/link/BleManager';
import { k5searchAndPair } from '@/pod/newer/pairing';
import type { PodRecord } from '@/pod/PodRecord';
import {
  LOAD_POD_FAIL,
  LOAD_POD_SUCCESS,
  PAIR_POD_CANCELLED,
  PAIR_POD_FAIL,
  PAIR_POD_START,
  PAIR_POD_SUCCESS_CHANGE,
  SCANNING,
  SET_SILENT_LOADING,
} from '@/pod/podActions';
import { PodError } from '@/pod/podFailure';
import { withUnreportedFlightMode } from '@/pod/server/flightModeReport';
import { updateFirmwareVersion } from '@/pod/server/podServer';
import { shortVersion } from '@/pod/shortVersion';
import { watchForNewWork } from '@/pod/watchForNewWork';
import { AnalyticsPairingErrorReasons, reportPairingFailure } from './pairingReport';
import { readUsersPods } from './serverPod';

/** Aborted when the user cancels the pairing or begins another one. */
let latestPairing = new AbortController();

/** Gives a user with a pod the features for pod owners, even if the server denied them at the sign-in. */
const markOwner = (): AppThunk => (dispatch, getState) => {
  if (!getState().userData.isKinetagUser) {
    dispatch(SET_KINETAG_USER(true));
  }
};

/** Asks the server for the user's pod. Resolves to null if the user has none. */
const requestUsersPod =
  (): AppThunk<Promise<PodRecord | null>> =>
  async (dispatch, _getState, { api }) => {
    const [pod] = await readUsersPods(api);
    if (!pod) {
      return null;
    }
    dispatch(markOwner());
    return dispatch(withUnreportedFlightMode(pod));
  };

/** Loads the user's pod from the server and starts to read it, unless other work on pods has begun meanwhile. */
export const loadPod = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(SET_SILENT_LOADING(true));
  const { isBusy } = getState().pod;
  const hasWorkBegun = watchForNewWork(getState);
  const isSuperseded = () => isBusy || hasWorkBegun();
  try {
    const pod = await dispatch(requestUsersPod());
    if (isSuperseded()) {
      dispatch(SET_SILENT_LOADING(false));
      return;
    }
    if (pod && getState().bleStatus.bluetoothAdapterEnabled) {
      // The reading ends the silent loading itself.
      dispatch(familyOf(pod).read(pod));
    } else {
      dispatch(SET_SILENT_LOADING(false));
    }
    dispatch(LOAD_POD_SUCCESS(pod));
  } catch (error) {
    if (!isSuperseded()) {
      dispatch(LOAD_POD_FAIL(error));
    }
    dispatch(SET_SILENT_LOADING(false));
  }
};

/** Looks for a newer pod first. */
const pairAnyPod =
  (pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (EnvConfig.K5_DEBUG_ENABLED && !pairing.aborted && (await dispatch(k5searchAndPair(pairing)))) {
      return true;
    }
    return !pairing.aborted && dispatch(runvikStrvSearchAndPair(pairing));
  };

/** Pairs a pod. Resolves to undefined if the user has not allowed the app to search for pods. */
export const searchAndPair = (): AppThunk<Promise<boolean | undefined>> => async (dispatch, getState) => {
  latestPairing.abort();
  latestPairing = new AbortController();
  const pairing = latestPairing.signal;
  dispatch(PAIR_POD_START());
  dispatch(SCANNING());
  MixpanelInstance.track('Pod Search Started');
  const isAllowed = await requestBluetoothPermissions();
  if (pairing.aborted) {
    return false;
  }
  if (!isAllowed) {
    showBluetoothPermissionAlertError();
    const cause = new PodError('permission', 'Bluetooth permissions to scan and connect not granted');
    dispatch(reportPairingFailure(PAIR_POD_FAIL(cause), AnalyticsPairingErrorReasons.PodPairingFailed));
    return undefined;
  }
  await requestLocationPermission();
  const isPaired = await dispatch(pairAnyPod(pairing));
  allowScreenToSleep(true).catch(logError);
  if (!isPaired || pairing.aborted) {
    return false;
  }
  const { pairedPod, firmwareVersion } = getState().pod;
  if (!pairedPod) {
    dispatch(reportPairingFailure(PAIR_POD_FAIL(), AnalyticsPairingErrorReasons.PodPairingFailed));
    return false;
  }
  dispatch(markOwner());
  MixpanelInstance.track('Pod Paired', { ...pairedPod });
  if (firmwareVersion && firmwareVersion !== 'unknown' && familyOf(pairedPod).reportsState) {
    dispatch(updateFirmwareVersion(pairedPod, shortVersion(firmwareVersion)));
  }
  dispatch(PAIR_POD_SUCCESS_CHANGE(true));
  return true;
};

export const cancelPairing = (): AppThunk => (dispatch) => {
  latestPairing.abort();
  BleManager.stopDeviceScan();
  dispatch(PAIR_POD_CANCELLED());
};

export const resetPodPairSuccessState = (): AppThunk => (dispatch) => {
  dispatch(PAIR_POD_SUCCESS_CHANGE(null));
};
