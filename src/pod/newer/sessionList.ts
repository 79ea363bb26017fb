import { buildApi, PodApi } from '@/core/api/ServerApiClient';
import { isRecord } from '@/core/isRecord';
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
import { disconnectFromDevice, getDeviceBleId, setDownloadModeIfNotAlready } from './device';

/** Earlier recordings come from a pod whose clock was never set. Unix seconds. */
const FIRST_CREDIBLE_START = Date.UTC(2022, 0, 1) / MILLIS_IN_SECOND;

/** Seconds; below this somebody only tried the pod out. */
const SHORTEST_SESSION = 300;

const withStartTime = (session: OrbaniSession): K5DeviceSession => ({
  ...session,
  startTime: msToPodTime(session.createTime * MILLIS_IN_SECOND),
});

/** Of the sessions on a pod, those that are worth an upload and that the server does not have. */
export const newSessionsOf = <Session extends OrbaniSession>(
  recorded: readonly Session[],
  uploadedStarts: readonly unknown[],
) =>
  recorded.filter(
    ({ createTime, duration }) =>
      createTime >= FIRST_CREDIBLE_START &&
      duration >= SHORTEST_SESSION &&
      !uploadedStarts.includes(createTime),
  );

/** The server's record of what it has from a pod. */
export const requestAllUploadedSessions =
  (uuid: string): AppThunk<Promise<{ sessionTimes: readonly unknown[] }>> =>
  async (_dispatch, _getState, { api }) => {
    const answer = await buildApi(PodApi, api)
      .getAllUploadedSessionsByUuid({ uuid })
      .catch(() => null);
    if (!isRecord(answer?.data) || !Array.isArray(answer.data.sessionTimes)) {
      throw new Error('Error getting all uploaded sessions');
    }
    return { sessionTimes: answer.data.sessionTimes };
  };

const readNewSessions =
  (pod: PodRecord, deviceId: string): AppThunk<Promise<K5DeviceSession[] | undefined>> =>
  async (dispatch, _getState, { api, orbaniApi }) => {
    const log = (logType: string, snapshots: K5DeviceSession[], message: string) =>
      logPodInformationToServer(api, { logType, pod, snapshots, message });

    if (!(await dispatch(setDownloadModeIfNotAlready({ ...pod, deviceId })))) {
      throw new Error('Error putting in download mode, pod may be off');
    }
    const answer = await failWhenSilent(() => orbaniApi.getSessions(deviceId));
    if (!answer) {
      dispatch(SNAPSHOTS_RECEIVED([]));
      log(`K5 ${SNAPSHOTS_RECEIVED.type}`, [], `K5 ${SNAPSHOTS_RECEIVED.type} : Nothing was returned`);
      return undefined;
    }
    const recorded = Object.values(answer)
      .map(withStartTime)
      .sort((a, b) => b.index - a.index);
    log(`K5 All ${SNAPSHOTS_RECEIVED.type}`, recorded, 'Received all sessions unfiltered from K5 device');

    const { sessionTimes } = await dispatch(requestAllUploadedSessions(pod.uuid));
    const sessions = newSessionsOf(recorded, sessionTimes);
    dispatch(SNAPSHOTS_RECEIVED(sessions));
    log(
      `K5 ${SNAPSHOTS_RECEIVED.type} and Filtered`,
      sessions,
      `Received sessions, ${sessions.length} New Sessions to Upload`,
    );
    return sessions;
  };

const failListing =
  (pod: PodRecord, deviceId: string | undefined, message: string): AppThunk =>
  (dispatch, _getState, { api }) => {
    if (deviceId) {
      dispatch(disconnectFromDevice(deviceId));
    }
    dispatch(SNAPSHOTS_ERROR(message));
    dispatch(CHECKING_POD_FAILED('Error while scanning for sessions'));
    logPodInformationToServer(api, { logType: `K5 ${SNAPSHOTS_ERROR.type}`, pod, snapshots: [], message });
  };

/** Lists the sessions to sync into the store. Rejects when that fails, after reporting it there. */
export const listK5Sessions =
  (pod: PodRecord): AppThunk<Promise<K5DeviceSession[] | undefined>> =>
  async (dispatch) => {
    dispatch(REFRESHING_POD_RUNNING());
    dispatch(SCANNING());
    const deviceId = await dispatch(getDeviceBleId(pod));
    try {
      if (!deviceId) {
        throw new Error('Device not found error');
      }
      return await dispatch(readNewSessions(pod, deviceId));
    } catch (error) {
      dispatch(failListing(pod, deviceId, messageOf(error)));
      throw error;
    }
  };

/** As above, for who only looks at the store afterwards: a failed list is an empty one. */
export const getK5Sessions =
  (pod: PodRecord): AppThunk<Promise<K5DeviceSession[] | undefined>> =>
  (dispatch) =>
    dispatch(listK5Sessions(pod)).catch(() => []);
