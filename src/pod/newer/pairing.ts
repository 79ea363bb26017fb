import { failureOf, isUnanswered } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import { POD } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import type { OrbaniDevice } from '@/platform/pod/orbaniApi';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import { DeviceType, type PodRecord } from '@/pod/PodRecord';
import { AnalyticsPairingErrorReasons, trackPairingError } from '@/pod/pairing/pairingReport';
import { isRegistered, readUsersPodsWithRetry } from '@/pod/pairing/serverPod';
import { unregisterUnwantedPod } from '@/pod/pairing/unregisterUnwantedPod';
import { LOAD_POD_SUCCESS, PAIRING_ERROR, type PairingErrorReason, PairingErrors } from '@/pod/podActions';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { scanForK5Devices } from './device';
import { k5ScanForDeviceDetails } from './readPod';

/** A pod in range that might become the user's. */
type Candidate = PodRecord & Required<Pick<PodRecord, 'deviceId' | 'serial'>>;

const candidateOf = ({ id, name }: OrbaniDevice): Candidate[] =>
  name ? [{ uuid: name, localName: name, serial: name, deviceId: id, lastSession: 0 }] : [];

const reportPairingError =
  (uuid: string, reason: PairingErrorReason): AppThunk =>
  (dispatch) => {
    dispatch(PAIRING_ERROR({ uuid, reason }));
    trackPairingError(
      reason === PairingErrors.AlreadyRegistered
        ? AnalyticsPairingErrorReasons.PodAlreadyRegisted
        : AnalyticsPairingErrorReasons.PodPairingFailed,
    );
  };

/** The status of a request that the user may not make. It does not mean that the pod belongs to somebody else. */
const FORBIDDEN = 403;

/**
 * Registers a pod for the user. Resolves to false when the server refuses that; the next pod in range may still be
 * free. Rejects when the server did not answer or refuses the user's sign-in, as it would for any pod.
 */
export const pairPod =
  ({ uuid, deviceId, localName, serial }: Candidate): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const body = { uuid, bleAddress: deviceId, localName, deviceType: DeviceType.K5, serial };
    try {
      return (await api.post(POD, body)).status === 200;
    } catch (error) {
      if (isUnanswered(error) && (await isRegistered(api, uuid).catch(() => false))) {
        return true;
      }
      const failure = failureOf(error);
      const isUserRefused = isTokenRefused(failure);
      const isForbidden = failure.response?.status === FORBIDDEN;
      // The server refuses a pod of somebody else, but it may also refuse the user.
      const isTaken = failure.kind === 'refused' && !isUserRefused && !isForbidden;
      dispatch(
        reportPairingError(uuid, isTaken ? PairingErrors.AlreadyRegistered : PairingErrors.ScanFailed),
      );
      if (isUserRefused || !failure.response) {
        throw error;
      }
      return false;
    }
  };

/** Registers the nearest pod that belongs to nobody else, unless the user cancels the search. */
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

/** Reads the new pod. Resolves to true if the server lists it as the user's, even if it could not be read. */
const loadRegisteredPod =
  (candidate: Candidate, pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const pods = await readUsersPodsWithRetry(api).catch(() => []);
    const listed = pods.find(({ uuid }) => uuid === candidate.uuid);
    if (!listed) {
      dispatch(reportPairingError(candidate.uuid, PairingErrors.ScanFailed));
      return false;
    }
    if (!pairing.aborted) {
      await dispatch(k5ScanForDeviceDetails({ ...candidate, ...listed }, pairing));
    }
    if (!pairing.aborted && getState().pod.pairedPod?.uuid !== listed.uuid) {
      dispatch(LOAD_POD_SUCCESS(listed));
    }
    return true;
  };

/** Pairs a newer pod, and unregisters it again if the user has cancelled meanwhile. */
export const k5searchAndPair =
  (pairing: AbortSignal): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      const candidate = await dispatch(pairNearest(await dispatch(scanForK5Devices()), pairing));
      if (!candidate) {
        return false;
      }
      allowScreenToSleep(true).catch(logError);
      const isPaired = await dispatch(loadRegisteredPod(candidate, pairing));
      if (pairing.aborted) {
        await dispatch(unregisterUnwantedPod(candidate.uuid));
      }
      return isPaired && !pairing.aborted;
    } catch (error) {
      logError(error);
      return false;
    }
  };
