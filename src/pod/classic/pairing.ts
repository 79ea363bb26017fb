import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { commonHeaders } from '@/core/api/commonHeaders';
import { POD } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { flag, numeric } from '@/core/data/schemas';
import { absoluteUrl } from '@/core/serverAddress/baseUrl';
import type { AppThunk } from '@/core/store/AppThunk';
import { familyOf } from '@/pod/familyOf';
import { BleManager } from '@/pod/link/BleManager';
import { isPodNotFound, messageOf } from '@/pod/link/messageOf';
import { PodMode } from '@/pod/PodMode';
import type { PodRecord } from '@/pod/PodRecord';
import { AnalyticsPairingErrorReasons, reportPairingFailure } from '@/pod/pairing/pairingReport';
import { readUsersPodsWithRetry } from '@/pod/pairing/serverPod';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { unregisterUnwantedPod } from '@/pod/pairing/unregisterUnwantedPod';
import {
  LOAD_POD_FAIL,
  LOAD_POD_SUCCESS,
  PAIR_POD_FAIL,
  PAIRING_ERROR,
  PairingErrors,
} from '@/pod/podActions';
import { isUnexplained, PodError } from '@/pod/podFailure';
import type { PodState } from '@/pod/podSlice';

const MAX_READINGS = 3;

/** The native module's answer, which describes the pod that it has found. */
const PairingReply = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({
    uuid: v.pipe(v.string(), v.nonEmpty()),
    localName: v.fallback(v.nullish(v.string(), null), null),
    lastSession: v.fallback(v.optional(numeric, 0), 0),
    isFlightMode: flag,
  }),
);

/** Lets the pods' module find a pod and register it for the user. */
const findClassicPod = async (api: Api): Promise<PodRecord> => {
  const [userId = '', token = ''] = (api.token ?? '').split(':');
  const { appVersion = '' } = commonHeaders(POD, null);
  const reply = await BleManager.searchAndPair(
    Number.parseInt(userId, 10),
    token,
    appVersion,
    absoluteUrl(POD),
  );
  const pod = parseData(PairingReply, reply);
  if (!pod) {
    throw new Error('The pod did not say which one it is');
  }
  return pod;
};

/** What came out of a search: the pod that the module has found, or the reason why it gave none. */
type SearchResult = { pod: PodRecord } | { pod: null; failure: unknown };

const searchClassicPod = (api: Api): Promise<SearchResult> =>
  findClassicPod(api).then(
    (pod) => ({ pod }),
    (failure: unknown) => ({ pod: null, failure }),
  );

/** Whether the search found no pod, which the module reports by an error or by the number 0. */
const foundNoPod = (error: unknown) => isPodNotFound(error) || messageOf(error) === '0';

const reportFailedSearch =
  (error: unknown): AppThunk =>
  (dispatch) => {
    const message = messageOf(error);
    // The module's error message is the number of pods that it found, if all of them belong to other users.
    const numDevicesFound = Number.parseInt(message, 10);
    if (numDevicesFound > 0) {
      const failure = PAIRING_ERROR({ numDevicesFound, reason: PairingErrors.AlreadyRegistered });
      dispatch(reportPairingFailure(failure, AnalyticsPairingErrorReasons.PodAlreadyRegisted));
      return;
    }
    const cause = foundNoPod(error) ? new PodError('notFound', message) : error;
    dispatch(reportPairingFailure(PAIR_POD_FAIL(cause), message));
    if (error instanceof RequestFailure) {
      // The request for the user's pods failed, so the server may have registered one.
      dispatch(LOAD_POD_FAIL(error));
    }
  };

/** A reading asks the pod before the server, so an error of the server shows that the pod has answered. */
const hasAnswered = ({ firmwareVersion, podMode, failureReason }: PodState) =>
  podMode === PodMode.Active ||
  (firmwareVersion !== null && firmwareVersion !== 'unknown') ||
  (failureReason !== null && !isUnexplained(failureReason));

/** Reads the new pod, and unpairs it if that fails. Resolves to true if the user keeps the pod. */
const keepIfReadable =
  (pod: PodRecord, pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    let isReadable = false;
    for (let reading = 0; reading < MAX_READINGS && !isReadable && !pairing.aborted; reading++) {
      await dispatch(familyOf(pod).read(pod, { light: true, pairing }));
      isReadable = hasAnswered(getState().pod);
    }
    if (pairing.aborted) {
      return false;
    }
    if (!isReadable && (await dispatch(unpairPod(pod.uuid)))) {
      const failure = PAIRING_ERROR({ uuid: pod.uuid, reason: PairingErrors.ScanFailed });
      dispatch(reportPairingFailure(failure, AnalyticsPairingErrorReasons.PodScanFailed));
      return false;
    }
    if (getState().pod.pairedPod?.uuid !== pod.uuid) {
      dispatch(LOAD_POD_SUCCESS(pod));
    }
    return true;
  };

/**
 * After a search, loads the pod that the server lists, and resolves to true if the user keeps it. The module's own
 * answer is less reliable: the server's answer may have got lost, or a hotspot's page came instead.
 */
const loadRegisteredPod =
  (found: SearchResult, pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const pods = await readUsersPodsWithRetry(api);
      if (pairing.aborted) {
        return false;
      }
      if (found.pod && pods.some(({ uuid }) => uuid === found.pod.uuid)) {
        return await dispatch(keepIfReadable(found.pod, pairing));
      }
      const [listed] = pods;
      if (!listed) {
        throw found.pod ? new Error('The server does not list the pod') : found.failure;
      }
      dispatch(LOAD_POD_SUCCESS(listed));
      await dispatch(familyOf(listed).read(listed, { light: true, pairing }));
      return true;
    } catch (error) {
      if (!pairing.aborted) {
        dispatch(reportFailedSearch(error));
      }
      return false;
    }
  };

/** Pairs a classic pod, and unregisters it again if the user has cancelled meanwhile. */
export const runvikStrvSearchAndPair =
  (pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const found = await searchClassicPod(api);
    const isPaired = !pairing.aborted && (await dispatch(loadRegisteredPod(found, pairing)));
    if (found.pod && pairing.aborted) {
      await dispatch(unregisterUnwantedPod(found.pod.uuid));
    }
    return isPaired && !pairing.aborted;
  };
