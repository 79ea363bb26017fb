import * as v from 'valibot';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { buildApi, PodApi } from '@/core/api/ServerApiClient';
import { answerWithLists, listOf, numeric } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_SECOND } from '@/core/time/time';
import type { OrbaniSession } from '@/platform/pod/orbaniApi';
import { msToPodTime } from '@/platform/pod/podTime';
import { messageOf } from '@/pod/link/messageOf';
import { withSilenceTimeout } from '@/pod/link/withSilenceTimeout';
import type { PodRecord } from '@/pod/PodRecord';
import {
  CHECKING_POD_FAILED,
  REFRESHING_POD_RUNNING,
  SCANNING,
  SESSIONS_REFUSED,
  SNAPSHOTS_ERROR,
  SNAPSHOTS_RECEIVED,
} from '@/pod/podActions';
import { selectOfferedSessions } from '@/pod/podSlice';
import { hasCredibleStart, isK5DeviceSession, type K5DeviceSession } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import {
  type ComparedPodList,
  listPod,
  type PodSource,
  readEntries,
  sessionsToOffer,
} from '@/pod/upload/podList';
import { getDeviceBleId } from './device';
import { endDownloadMode, setDownloadModeIfNotAlready } from './downloadMode';

/** In seconds. A shorter recording was only a test. */
const MIN_SESSION_DURATION = 300;

const withStartTime = (session: OrbaniSession): K5DeviceSession => ({
  ...session,
  startTime: msToPodTime(session.createTime * MILLIS_IN_SECOND),
});

/** A recording is not uploaded if it is too short, or if the server would put it into the wrong year. */
export const isWorthUploading = (session: Pick<K5DeviceSession, 'startTime' | 'duration'>) =>
  hasCredibleStart(session) && session.duration >= MIN_SESSION_DURATION;

/** The starts of the sessions that the server has from a pod, in Unix seconds. */
const UploadedSessions = v.pipe(
  answerWithLists('sessionTimes'),
  v.object({ sessionTimes: v.nullish(listOf(numeric), []) }),
);

/** Asks the server which sessions of a pod it has. */
export const requestAllUploadedSessions =
  (uuid: string): AppThunk<Promise<v.InferOutput<typeof UploadedSessions>>> =>
  async (_dispatch, _getState, { api }) =>
    readAnswer(UploadedSessions, await buildApi(PodApi, api).getAllUploadedSessionsByUuid({ uuid }));

const SessionEntry = v.object({ index: numeric, createTime: numeric, duration: numeric });

/** Lists a newer pod's sessions and finds out which of them the server has. */
export const newerSource =
  (pod: PodRecord): AppThunk<PodSource<K5DeviceSession>> =>
  (dispatch, _getState, { api, orbaniApi }) => {
    const log = (logType: string, snapshots: K5DeviceSession[], message: string) =>
      logPodInformationToServer(api, { logType, pod, snapshots, message });

    return {
      uuid: pod.uuid,
      reportsRecording: false,
      list: async () => {
        const deviceId = await dispatch(getDeviceBleId(pod));
        if (!deviceId) {
          throw new Error('Device not found error');
        }
        if (!(await dispatch(setDownloadModeIfNotAlready({ ...pod, deviceId })))) {
          throw new Error('Error putting in download mode, pod may be off');
        }
        const answer = await withSilenceTimeout(() => orbaniApi.getSessions(deviceId));
        if (!answer) {
          log('K5 SnapshotsReceived', [], 'K5 SnapshotsReceived : Nothing was returned');
        }
        const { recorded, isReadable } = readEntries(SessionEntry, Object.values(answer ?? {}));
        return { recorded: recorded.map(withStartTime).sort((a, b) => a.index - b.index), isReadable };
      },
      askServer: async (recorded) => {
        log('K5 All SnapshotsReceived', [...recorded], 'Received all sessions unfiltered from K5 device');
        const { sessionTimes } = await dispatch(requestAllUploadedSessions(pod.uuid));
        const lacks = (session: K5DeviceSession) =>
          isWorthUploading(session) && !sessionTimes.includes(session.createTime);
        const sessions = recorded.filter(lacks);
        log(
          'K5 SnapshotsReceived and Filtered',
          sessions,
          `Received sessions, ${sessions.length} New Sessions to Upload`,
        );
        return { lacks, wantsAgain: () => false };
      },
    };
  };

/** Ends download mode afterwards, since the player may start to play and the pod may be unable to record in it. */
export const listNewerPod =
  (pod: PodRecord): AppThunk<Promise<ComparedPodList<K5DeviceSession>>> =>
  async (dispatch, getState, { api }) => {
    try {
      const known = selectOfferedSessions(getState(), pod)?.filter(isK5DeviceSession);
      return await listPod(api, dispatch(newerSource(pod)), { known });
    } finally {
      dispatch(endDownloadMode());
    }
  };

const failListing =
  (pod: PodRecord, error: unknown): AppThunk =>
  (dispatch, _getState, { api }) => {
    dispatch(SNAPSHOTS_ERROR(messageOf(error)));
    dispatch(CHECKING_POD_FAILED(error));
    logPodInformationToServer(api, {
      logType: 'K5 snapshotsError',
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
    try {
      const listing = await dispatch(listNewerPod(pod));
      dispatch(SNAPSHOTS_RECEIVED(sessionsToOffer(listing).reverse()));
      dispatch(SESSIONS_REFUSED(listing.refused.length));
    } catch (error) {
      dispatch(failListing(pod, error));
    }
  };
