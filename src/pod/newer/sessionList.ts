import * as v from 'valibot';
import { RequestFailure } from '@/core/api/RequestFailure';
import { buildApi, PodApi } from '@/core/api/ServerApiClient';
import { check } from '@/core/data/check';
import { listOf, numeric } from '@/core/data/readers';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_SECOND } from '@/core/time/time';
import type { OrbaniSession } from '@/platform/pod/orbaniApi';
import { failWhenSilent } from '@/pod/link/failWhenSilent';
import { messageOf } from '@/pod/link/messageOf';
import type { PodRecord } from '@/pod/PodRecord';
import {
  CHECKING_POD_FAILED,
  REFRESHING_POD_RUNNING,
  SCANNING,
  SNAPSHOTS_ERROR,
  SNAPSHOTS_RECEIVED,
} from '@/pod/podActions';
import { type K5DeviceSession, msToPodTime } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { endDownloadMode, getDeviceBleId, setDownloadModeIfNotAlready } from './device';

/** Earlier recordings come from a pod whose clock was never set. Unix seconds. */
const FIRST_CREDIBLE_START = Date.UTC(2022, 0, 1) / MILLIS_IN_SECOND;

/** Seconds. A shorter recording was only a try-out. */
const MIN_SESSION_DURATION = 300;

const withStartTime = (session: OrbaniSession): K5DeviceSession => ({
  ...session,
  startTime: msToPodTime(session.createTime * MILLIS_IN_SECOND),
});

/** Of the sessions on a pod, those that are worth an upload and that the server does not have. */
export const newSessionsOf = <Session extends OrbaniSession>(
  recorded: readonly Session[],
  uploadedStarts: readonly number[],
) =>
  recorded.filter(
    ({ createTime, duration }) =>
      createTime >= FIRST_CREDIBLE_START &&
      duration >= MIN_SESSION_DURATION &&
      !uploadedStarts.includes(createTime),
  );

/** What the server has from a pod, by the sessions' starts in Unix seconds. */
const UploadedSessions = v.object({ sessionTimes: listOf(numeric) });

/** The server's record of what it has from a pod. */
export const requestAllUploadedSessions =
  (uuid: string): AppThunk<Promise<v.InferOutput<typeof UploadedSessions>>> =>
  async (_dispatch, _getState, { api }) => {
    const { data } = await buildApi(PodApi, api).getAllUploadedSessionsByUuid({ uuid });
    const uploaded = check(UploadedSessions, data);
    if (!uploaded) {
      throw new RequestFailure('unreachable');
    }
    return uploaded;
  };

/** What the server lacks of a pod, in the pod's order. Rejects when the pod or the server does not tell. */
export const findNewSessions =
  (pod: PodRecord): AppThunk<Promise<K5DeviceSession[]>> =>
  async (dispatch, _getState, { api, orbaniApi }) => {
    const log = (logType: string, snapshots: K5DeviceSession[], message: string) =>
      logPodInformationToServer(api, { logType, pod, snapshots, message });

    const deviceId = await dispatch(getDeviceBleId(pod));
    if (!deviceId) {
      throw new Error('Device not found error');
    }
    if (!(await dispatch(setDownloadModeIfNotAlready({ ...pod, deviceId })))) {
      throw new Error('Error putting in download mode, pod may be off');
    }
    const answer = await failWhenSilent(() => orbaniApi.getSessions(deviceId));
    if (!answer) {
      log(`K5 ${SNAPSHOTS_RECEIVED.type}`, [], `K5 ${SNAPSHOTS_RECEIVED.type} : Nothing was returned`);
      return [];
    }
    const recorded = Object.values(answer)
      .map(withStartTime)
      .sort((a, b) => a.index - b.index);
    log(`K5 All ${SNAPSHOTS_RECEIVED.type}`, recorded, 'Received all sessions unfiltered from K5 device');

    const { sessionTimes } = await dispatch(requestAllUploadedSessions(pod.uuid));
    const sessions = newSessionsOf(recorded, sessionTimes);
    log(
      `K5 ${SNAPSHOTS_RECEIVED.type} and Filtered`,
      sessions,
      `Received sessions, ${sessions.length} New Sessions to Upload`,
    );
    return sessions;
  };

/** The same outside of a sync, for which the pod then stays ready if it holds any. */
export const lookForNewSessions =
  (pod: PodRecord): AppThunk<Promise<K5DeviceSession[]>> =>
  async (dispatch) => {
    let sessions: K5DeviceSession[] = [];
    try {
      sessions = await dispatch(findNewSessions(pod));
      return sessions;
    } finally {
      if (sessions.length === 0) {
        dispatch(endDownloadMode());
      }
    }
  };

const failListing =
  (pod: PodRecord, error: unknown): AppThunk =>
  (dispatch, _getState, { api }) => {
    dispatch(SNAPSHOTS_ERROR(messageOf(error)));
    dispatch(CHECKING_POD_FAILED(error));
    logPodInformationToServer(api, {
      logType: `K5 ${SNAPSHOTS_ERROR.type}`,
      pod,
      snapshots: [],
      message: error,
    });
  };

/** Puts the sessions to sync into the store, the latest first. */
export const getK5Sessions =
  (pod: PodRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(REFRESHING_POD_RUNNING());
    dispatch(SCANNING());
    const foundPod = { ...pod, deviceId: await dispatch(getDeviceBleId(pod)) };
    try {
      const sessions = await dispatch(lookForNewSessions(foundPod));
      dispatch(SNAPSHOTS_RECEIVED(sessions.reverse()));
    } catch (error) {
      dispatch(failListing(foundPod, error));
    }
  };
