import * as v from 'valibot';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import type { Api } from '@/core/api/Api';
import { commonHeaders } from '@/core/api/commonHeaders';
import { POD, UNPAIR_POD } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { EnvConfig } from '@/core/config/EnvConfig';
import { check } from '@/core/data/check';
import { numeric } from '@/core/data/readers';
import { logError } from '@/core/log';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { SET_KINETAG_USER } from '@/core/user/userDataSlice';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import {
  requestBluetoothPermissions,
  showBluetoothPermissionAlertError,
} from '@/pod/bluetooth/bluetoothPermissions';
import { requestLocationPermission } from '@/pod/bluetooth/locationPermission';
import { familyOf } from '@/pod/familyOf';
import { BleManager } from '@/pod/link/BleManager';
import { messageOf } from '@/pod/link/messageOf';
import { disconnectFromPairedPod } from '@/pod/newer/device';
import { k5searchAndPair } from '@/pod/newer/pairing';
import { PodMode } from '@/pod/PodMode';
import type { PodRecord } from '@/pod/PodRecord';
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
} from '@/pod/podActions';
import { withUnreportedFlightMode } from '@/pod/server/flightModeReport';
import { updateFirmwareVersion } from '@/pod/server/podServer';
import { watchWork } from '@/pod/watchWork';
import { giveBackPod } from './giveBackPod';
import { AnalyticsPairingErrorReasons, trackPairingError } from './pairingReport';
import { readUsersPods } from './serverPod';

const MAX_READINGS = 3;

/** Aborted when the user gives the pairing up or begins another. */
let latestPairing = new AbortController();

/** Nobody who has a pod is locked out, whatever the server said at their sign-in. */
const markOwner = (): AppThunk => (dispatch, getState) => {
  if (!getState().userData.isKinetagUser) {
    dispatch(SET_KINETAG_USER(true));
  }
};

/** Takes the user's pod from the server and begins to read it, unless other work on pods comes in between. */
export const loadPod =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    dispatch(SET_SILENT_LOADING(true));
    const { isBusy } = getState().pod;
    const hasWorkBegun = watchWork(getState);
    const isOvertaken = () => isBusy || hasWorkBegun();
    try {
      const [listed = null] = await readUsersPods(api);
      if (listed) {
        dispatch(markOwner());
      }
      const pod = listed && (await dispatch(withUnreportedFlightMode(listed)));
      if (isOvertaken()) {
        dispatch(SET_SILENT_LOADING(false));
        return;
      }
      if (pod && getState().bleStatus.bluetoothAdapterEnabled) {
        dispatch(familyOf(pod).read(pod));
      } else {
        dispatch(SET_SILENT_LOADING(false));
      }
      dispatch(LOAD_POD_SUCCESS(pod));
    } catch (error) {
      if (!isOvertaken()) {
        dispatch(LOAD_POD_FAIL(error));
      }
      dispatch(SET_SILENT_LOADING(false));
    }
  };

/** Another phone may have been quicker: a pod that the server does not know as the user's is not theirs. */
const isUnknownPod = (error: unknown) => failureOf(error).response?.status === 404;

export const unpairPod =
  (uuid: string): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(disconnectFromPairedPod());
    try {
      await api.delete(UNPAIR_POD({ mpuId: uuid })).catch((error: unknown) => {
        if (!isUnknownPod(error)) {
          throw error;
        }
      });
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
const PairingReply = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({
    uuid: v.pipe(v.string(), v.nonEmpty()),
    localName: v.fallback(v.nullish(v.string(), null), null),
    lastSession: v.fallback(v.optional(numeric, 0), 0),
  }),
);

/** Lets the pod's module find a pod and register it for the user. */
const findClassicPod = async (api: Api): Promise<PodRecord> => {
  const [userId = '', token = ''] = (api.token ?? '').split(':');
  const { appVersion = '' } = commonHeaders(POD, null);
  const reply = await BleManager.searchAndPair(
    Number.parseInt(userId, 10),
    token,
    appVersion,
    absoluteUrl(POD),
  );
  const pod = check(PairingReply, reply);
  if (!pod) {
    throw new Error('The pod did not say which one it is');
  }
  return pod;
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

const reportUnreadPod = (uuid: string) =>
  reportPairingFailure(
    PAIRING_ERROR({ uuid, reason: PairingErrors.ScanFailed }),
    AnalyticsPairingErrorReasons.PodScanFailed,
  );

/** What was registered counts only when the server then lists it. */
const isListed = async (api: Api, { uuid }: PodRecord) => {
  const pods = await readUsersPods(api.plain).catch(() => []);
  return pods.some((listed) => listed.uuid === uuid);
};

/** Pairs a classic pod; one that can't be read afterwards, or is not wanted any more, is given back. */
export const runvikStrvSearchAndPair =
  (pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    let pod: PodRecord;
    try {
      pod = await findClassicPod(api);
    } catch (error) {
      if (!pairing.aborted) {
        dispatch(reportFailedSearch(error));
      }
      return false;
    }
    const readings = (await isListed(api, pod)) ? MAX_READINGS : 0;
    for (let reading = 0; reading < readings && !pairing.aborted; reading++) {
      await dispatch(familyOf(pod).read(pod, { light: true, pairing }));
      const { pairedPod, firmwareVersion, podMode } = getState().pod;
      const isRead = podMode === PodMode.Active || (firmwareVersion && firmwareVersion !== 'unknown');
      if (pairedPod?.uuid === pod.uuid && isRead) {
        return true;
      }
    }
    if (pairing.aborted) {
      await dispatch(giveBackPod(pod.uuid));
      return false;
    }
    await dispatch(unpairPod(pod.uuid));
    dispatch(reportUnreadPod(pod.uuid));
    return false;
  };

/** Pairs a pod. Resolves to undefined when the user does not let the app search. */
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
    dispatch(reportPairingFailure(PAIR_POD_FAIL(), AnalyticsPairingErrorReasons.PodPairingFailed));
    return undefined;
  }
  await requestLocationPermission();
  const isPaired =
    (EnvConfig.K5_DEBUG_ENABLED && !pairing.aborted && (await dispatch(k5searchAndPair(pairing)))) ||
    (!pairing.aborted && (await dispatch(runvikStrvSearchAndPair(pairing))));
  allowScreenToSleep(true).catch(logError);
  const { pairedPod, firmwareVersion } = getState().pod;
  if (!isPaired || pairing.aborted) {
    return false;
  }
  if (!pairedPod) {
    dispatch(reportPairingFailure(PAIR_POD_FAIL(), AnalyticsPairingErrorReasons.PodPairingFailed));
    return false;
  }
  dispatch(markOwner());
  MixpanelInstance.track('Pod Paired', { ...pairedPod });
  if (familyOf(pairedPod).tellsState) {
    dispatch(updateFirmwareVersion(pairedPod, firmwareVersion?.slice(0, 5)));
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
