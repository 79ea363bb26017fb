import { END_OF_TIME_MS, loadSessionDaysInTimeFrame, refreshCardsForSelectedDay } from '@/calendar/days';
import type { Api } from '@/core/api/Api';
import { failureOf } from '@/core/api/RequestFailure';
import { AppEventBus } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import type { AppDispatch, AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { getLatestSession } from '@/home/latestSession';
import { allowScreenToSleep } from '@/platform/device/screenAwake';
import { rawFile } from '@/platform/files/rawFile';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { codeOf, messageOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { say } from '@/pod/link/say';
import type { PodRecord } from '@/pod/PodRecord';
import {
  SYNC_FAILED,
  SYNC_PROGRESS,
  SYNC_SESSION_COMPLETE,
  SYNC_SESSION_START,
  SYNC_START,
  SYNC_SUCCESS,
} from '@/pod/podActions';
import { isRunvikPodFromLocalName, isStrivonPodFromLocalName } from '@/pod/podBrand';
import { isPodSnapshot, type PodSnapshot, type RecordedSession } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { progressReporter } from '@/pod/upload/syncProgress';
import { trackSyncComplete, trackSyncFailed, trackSyncStarted } from '@/pod/upload/syncReport';
import { sendEmptySessionNotice, sessionIdFrom, uploadSession } from '@/pod/upload/upload';
import { atMostOnceASecond } from './atMostOnceASecond';
import { forgetMissedSession, rememberMissedSession } from './missedSessions';
import { checkForNewSessions, getLastUploadNumber } from './sessionListing';

const PAUSE_AFTER_LIGHTS_MS = 300;
const MOST_READS = 5;

/** With these the server turns down one file; any other failure would meet the next file too. */
const STATUSES_OF_A_BAD_FILE = [400, 413, 415, 422];

/** One sync on its way. */
interface Sync {
  api: Api;
  dispatch: AppDispatch;
  pod: PodRecord;
  link: PodLink;
  playerId: number | null;
  /** Oldest first, so that the server's last number never passes a session that is still to come. */
  snapshots: readonly PodSnapshot[];
  report: (progress: number, session: number) => void;
  logStart: () => void;
  refreshLatestSession: () => void;
  /** The server's ids of what has arrived. */
  sessionIds: number[];
  /** How many sessions the server does not have for certain. */
  missed: number;
}

const messagesOf = (snapshots: readonly PodSnapshot[]) =>
  snapshots.reduce((sum, { estimatedNumMessages }) => sum + estimatedNumMessages, 0);

/** How far a sync is when `percent` of one of its sessions has been read. 100 waits for the last answer. */
export const syncProgressAt = (snapshots: readonly PodSnapshot[], position: number, percent: number) => {
  const total = messagesOf(snapshots);
  const before = messagesOf(snapshots.slice(0, position));
  const current = messagesOf(snapshots.slice(position, position + 1));
  const read = before + Math.min((current * percent) / 100, current);
  return total > 0 ? Math.min(Math.round((read / total) * 100), 99) : 0;
};

/** Pods call a session empty that they have not finished writing, so they are asked more than once. */
const readSession = async ({ link, snapshots, report }: Sync, snapshot: PodSnapshot, syncId: string) => {
  const position = snapshots.indexOf(snapshot);
  const onProgress = (percent: number) => report(syncProgressAt(snapshots, position, percent), position + 1);
  for (let attempt = 1; ; attempt++) {
    try {
      return await link.getSession(snapshot.sessionNumber, snapshot.estimatedNumMessages, onProgress);
    } catch (error) {
      if (codeOf(error) !== ErrorCodes.EmptySession || attempt === MOST_READS) {
        trackSyncFailed(error, syncId);
        throw error;
      }
    }
  }
};

/** The server did not take one session; the next ones may still go through. */
class SessionNotTaken extends Error {}

const sendFile = async ({ api, pod }: Sync, snapshot: PodSnapshot, filePath: string) => {
  try {
    if ((await rawFile.stat(filePath))?.size === 0) {
      throw new SessionNotTaken('The pod sent an empty file');
    }
    return await uploadSession(api, {
      uuid: pod.uuid,
      sessionNumber: snapshot.sessionNumber,
      firmwareVersion: pod.installedFirmwareVersion ?? '',
      snapshot: String(snapshot.snapshotBuffer),
      filePath,
    });
  } catch (error) {
    const isBadFile = STATUSES_OF_A_BAD_FILE.includes(failureOf(error).response?.status ?? 0);
    throw isBadFile ? new SessionNotTaken(messageOf(error)) : error;
  } finally {
    rawFile.remove(filePath).catch(logError);
  }
};

const idIn = (answer: string) => {
  try {
    return sessionIdFrom(answer);
  } catch {
    return null;
  }
};

/** An answer that names no session proves nothing; then the server is asked what it has. */
const confirmUpload = async ({ dispatch, pod }: Sync, snapshot: PodSnapshot, answer: string) => {
  const sessionId = idIn(answer);
  if (sessionId !== null || (await dispatch(getLastUploadNumber(pod.uuid))) === snapshot.sessionNumber) {
    return sessionId;
  }
  if (answer === '') {
    dispatch(SYNC_SESSION_COMPLETE({ snapshot, sessionId: -1 }));
    throw new SessionNotTaken('No response from upload');
  }
  throw new SessionNotTaken('The answer to the upload names no session');
};

const finishSession = (sync: Sync, snapshot: PodSnapshot, sessionId: number | null) => {
  const { api, dispatch, pod } = sync;
  const { sessionNumber } = snapshot;
  dispatch(SYNC_SESSION_COMPLETE({ snapshot, sessionId: sessionId ?? -1, sessionNumber }));
  dispatch(say(`Sync completed. Session ID is ${sessionId}`));
  if (sessionId !== null) {
    sync.sessionIds.push(sessionId);
  }
  sync.refreshLatestSession();
  return forgetMissedSession(api.token, pod.uuid, sessionNumber);
};

const reportEmptySession = async ({ api, dispatch, pod }: Sync, snapshot: PodSnapshot, syncId: string) => {
  dispatch(SYNC_SESSION_COMPLETE({ snapshot, sessionId: -1 }));
  trackSyncFailed(
    { message: 'Syncing Error was related to empty session', code: ErrorCodes.EmptySession },
    syncId,
  );
  await sendEmptySessionNotice(api, pod.uuid, snapshot.sessionNumber);
  await forgetMissedSession(api.token, pod.uuid, snapshot.sessionNumber);
};

/** Brings one session to the server. Fails when the ones after it cannot be brought either. */
const syncSession = async (sync: Sync, snapshot: PodSnapshot) => {
  const { api, dispatch, pod, snapshots } = sync;
  const syncId = trackSyncStarted(sync.playerId);
  dispatch(SYNC_SESSION_START(snapshot));
  sync.logStart();
  try {
    const answer = await sendFile(sync, snapshot, await readSession(sync, snapshot, syncId));
    if (snapshot === snapshots.at(-1)) {
      dispatch(SYNC_PROGRESS({ progress: 100, session: snapshots.length }));
    }
    await finishSession(sync, snapshot, await confirmUpload(sync, snapshot, answer));
    trackSyncComplete(syncId);
  } catch (error) {
    if (codeOf(error) === ErrorCodes.EmptySession) {
      return reportEmptySession(sync, snapshot, syncId);
    }
    trackSyncFailed(error, syncId);
    if (!(error instanceof SessionNotTaken)) {
      throw error;
    }
    dispatch(say(error.message));
    await rememberMissedSession(api.token, pod.uuid, snapshot.sessionNumber);
    sync.missed += 1;
  }
};

const syncAll = async (sync: Sync) => {
  const { dispatch, link, pod, snapshots } = sync;
  dispatch(say(`Syncing ${snapshots.length} sessions`));
  if (isRunvikPodFromLocalName(pod.localName)) {
    await link.setLEDState(true, true);
    await sleep(PAUSE_AFTER_LIGHTS_MS);
  }
  for (const snapshot of snapshots) {
    await syncSession(sync, snapshot);
  }
  if (sync.missed > 0) {
    // The pod stays as it is, ready for the next attempt.
    throw new Error(`${sync.missed} of ${snapshots.length} sessions are still on the pod`);
  }
};

/** What a pod does once all its sessions are on the server. */
const releasePod = async ({ dispatch, link, pod, sessionIds }: Sync) => {
  const isOwnBrand = isRunvikPodFromLocalName(pod.localName);
  if (isOwnBrand) {
    await link.resetPod();
  }
  dispatch(say('All sessions synced successfully'));
  dispatch(SYNC_SUCCESS(sessionIds));
  if (isOwnBrand) {
    await link.setLEDState(true, false);
  } else if (isStrivonPodFromLocalName(pod.localName)) {
    await link.turnOffPod();
  }
};

/** Shows what has come, however the sync ended. */
const loadSyncedDays =
  (playerId: number): AppThunk =>
  (dispatch) => {
    dispatch(getLatestSession(playerId));
    dispatch(loadSessionDaysInTimeFrame(playerId, 0, END_OF_TIME_MS));
    dispatch(refreshCardsForSelectedDay(playerId));
  };

const START_ID_OF_FAILURES = 'All sessions synced but something happened';

/**
 * Brings the given sessions from the pod to the server, one after another. `refetch` lists them anew, for a
 * second attempt after some have gone through; without a list nobody knows that there are none.
 */
export const syncData =
  (
    pod: PodRecord | null,
    given: readonly RecordedSession[] | null,
    playerId: number | null = null,
    refetch = false,
  ): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    if (!pod) {
      return;
    }
    const start = (sessions: readonly RecordedSession[]) => dispatch(SYNC_START([...sessions]));
    allowScreenToSleep(false).catch(logError);
    start(given ?? []);
    AppEventBus.emit(SYNC_START.type);

    const sessionIds: number[] = [];
    let hasCompleted = false;
    try {
      const isListed = given !== null && !refetch;
      const listed = isListed ? given.filter(isPodSnapshot) : await checkForNewSessions(api, pod);
      if (!isListed) {
        start(listed);
      }
      const snapshots = [...listed].sort((a, b) => a.sessionNumber - b.sessionNumber);
      const sync: Sync = {
        api,
        dispatch,
        pod,
        link: podLink(pod, api.signal),
        playerId,
        snapshots,
        report: progressReporter(dispatch),
        logStart: atMostOnceASecond(() => {
          const message = 'Syncing data for pod';
          logPodInformationToServer(api, { logType: 'Sync Data Started ', pod, snapshots, message });
        }),
        refreshLatestSession: atMostOnceASecond(() => {
          if (playerId !== null) {
            dispatch(getLatestSession(playerId));
          }
        }),
        sessionIds,
        missed: 0,
      };
      await syncAll(sync);
      hasCompleted = true;
      await releasePod(sync);
    } catch (error) {
      trackSyncFailed(error, START_ID_OF_FAILURES);
      if (hasCompleted) {
        dispatch(say('All sessions synced but something happened'));
        dispatch(SYNC_SUCCESS(sessionIds));
      }
      dispatch(say(messageOf(error)));
      dispatch(SYNC_FAILED({ error: messageOf(error), hasCompleted }));
    } finally {
      if (playerId !== null) {
        dispatch(loadSyncedDays(playerId));
      }
      allowScreenToSleep(true).catch(logError);
      dispatch(getLastUploadNumber(pod.uuid));
    }
  };
