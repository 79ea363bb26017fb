import type { Api } from '@/core/api/Api';
import { failureOf, RequestFailure } from '@/core/api/RequestFailure';
import { AppEventBus } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import type { AppDispatch, AppThunk } from '@/core/store/AppThunk';
import { Silence } from '@/platform/device/Silence';
import { rawFile } from '@/platform/files/rawFile';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import { ErrorCodes } from '@/pod/link/ErrorCodes';
import { failWhenSilent } from '@/pod/link/failWhenSilent';
import { messageOf } from '@/pod/link/messageOf';
import { say } from '@/pod/link/say';
import type { PodRecord } from '@/pod/PodRecord';
import {
  SNAPSHOTS_ERROR,
  SNAPSHOTS_RECEIVED,
  SYNC_FAILED,
  SYNC_PROGRESS,
  SYNC_SESSION_COMPLETE,
  SYNC_SESSION_START,
  SYNC_START,
  SYNC_SUCCESS,
  SYNCING_COMPLETE,
} from '@/pod/podActions';
import { KnownTrouble } from '@/pod/podTrouble';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { findLostIds } from './lostIds';
import { forgetMissedSession, missedSessions, rememberMissedSession } from './missedSessions';
import type { Emptiness, SessionSource } from './SessionSource';
import { progressReporter } from './syncProgress';
import { trackSyncComplete, trackSyncFailed, trackSyncStarted } from './syncReport';
import { type SessionUploadRequest, uploadSession } from './upload';

/** One sync on its way. */
interface Sync<Session extends RecordedSession> {
  api: Api;
  dispatch: AppDispatch;
  pod: PodRecord;
  playerId: number | null;
  source: SessionSource<Session>;
  onArrival: () => void;
  /** The server's ids of what has arrived. */
  sessionIds: number[];
  /** Each session is tried once a sync, and known here by its number. */
  tried: Set<number>;
  arrived: Set<number>;
  empty: Set<number>;
  /** Whether all that was listed has been dealt with. */
  hasCompleted: boolean;
}

/** One session did not go through, though pod and server still answer: the next ones may. */
class SessionMissed extends Error {
  constructor(readonly reason: unknown) {
    super(messageOf(reason));
  }
}

const readSession = async <Session extends RecordedSession>(
  { source }: Sync<Session>,
  session: Session,
  onProgress: (percent: number) => void,
) => {
  try {
    return await source.read(session, onProgress);
  } catch (error) {
    throw (await source.isThere()) ? new SessionMissed(error) : error;
  }
};

/** A server that takes longer for this answer would not take a session either. */
const MAX_WAIT_FOR_SERVER_MS = 15_000;

/**
 * An answer that got lost, or names no session, proves nothing: the server is asked what it has. After an error
 * status that question only tells whether it still answers, since it may count what it could not use.
 */
const sendSession = async <Session extends RecordedSession>(
  { api, source }: Sync<Session>,
  session: Session,
  request: SessionUploadRequest,
) => {
  let failure: unknown = new Error('No response from upload');
  try {
    const sessionId = await uploadSession(api, request);
    if (sessionId !== null) {
      return sessionId;
    }
  } catch (error) {
    failure = error;
  }
  const hasArrived = await failWhenSilent(() => source.hasArrived(session), MAX_WAIT_FOR_SERVER_MS).catch(
    () => Promise.reject(failureOf(failure)),
  );
  if (hasArrived && !failureOf(failure).response) {
    return null;
  }
  throw new SessionMissed(failure);
};

const finishSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  sessionId: number | null,
) => {
  const { api, dispatch, pod } = sync;
  const sessionNumber = sessionNumberOf(session);
  dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: sessionId ?? -1, sessionNumber }));
  dispatch(say(`Sync completed. Session ID is ${sessionId}`));
  sync.arrived.add(sessionNumber);
  if (sessionId !== null) {
    sync.sessionIds.push(sessionId);
  }
  sync.onArrival();
  await forgetMissedSession(api, pod.uuid, sessionNumber);
};

const passEmptySession = <Session extends RecordedSession>(
  { dispatch, empty }: Sync<Session>,
  session: Session,
  emptiness: Emptiness,
  syncId: string,
) => {
  empty.add(sessionNumberOf(session));
  dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: -1, isEmpty: emptiness === 'empty' }));
  trackSyncFailed(
    { message: 'Syncing Error was related to empty session', code: ErrorCodes.EmptySession },
    syncId,
  );
};

/**
 * Notes that a session stays on the pod, so that the sync can go past it. Rejects when that can't be written
 * down. A silence ends the sync too: thirty of them would take an hour.
 */
const passMissedSession = async <Session extends RecordedSession>(
  { api, dispatch, pod, source }: Sync<Session>,
  session: Session,
  { message, reason }: SessionMissed,
) => {
  dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: -1 }));
  dispatch(say(message));
  await rememberMissedSession(api, pod.uuid, sessionNumberOf(session)).catch((error: unknown) => {
    if (!source.isListedByServer) {
      throw new KnownTrouble('sessions', messageOf(error));
    }
  });
  if (reason instanceof Silence) {
    throw new KnownTrouble('sessions', message);
  }
};

/** The pod and the number of the session at which the latest sync broke off. */
let latestEnd = '';

/**
 * Pod or server may be gone because of the session itself. One that ends two syncs in a row counts as missed:
 * the next sync then begins with the others.
 */
const noteEnd = async <Session extends RecordedSession>({ api, pod }: Sync<Session>, session: Session) => {
  const end = `${pod.uuid} ${sessionNumberOf(session)}`;
  if (end === latestEnd && !api.signal.aborted) {
    await rememberMissedSession(api, pod.uuid, sessionNumberOf(session)).catch(logError);
  }
  latestEnd = end;
};

/** Brings one session to the server. Rejects when the ones after it can't be brought either. */
const syncSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  onProgress: (percent: number) => void,
) => {
  const { dispatch, source } = sync;
  const syncId = trackSyncStarted(sync.playerId);
  sync.tried.add(sessionNumberOf(session));
  dispatch(SYNC_SESSION_START(session));
  try {
    const request = await readSession(sync, session, onProgress);
    if (typeof request === 'string') {
      passEmptySession(sync, session, request, syncId);
      return;
    }
    const sessionId = await sendSession(sync, session, request).finally(() => {
      if (!source.keepsFiles) {
        rawFile.remove(request.filePath).catch(logError);
      }
    });
    await finishSession(sync, session, sessionId);
    trackSyncComplete(syncId);
  } catch (error) {
    trackSyncFailed(error, syncId);
    if (!(error instanceof SessionMissed)) {
      await noteEnd(sync, session);
      throw error;
    }
    await passMissedSession(sync, session, error);
  }
};

/** Sessions that failed before come last, so that one that breaks every sync does not block the others. */
const inOrder = async <Session extends RecordedSession>(
  { api, pod }: Sync<Session>,
  sessions: readonly Session[],
) => {
  const missed = await missedSessions(api, pod.uuid);
  const wasMissed = (session: Session) => missed.has(sessionNumberOf(session));
  return [...sessions.filter((session) => !wasMissed(session)), ...sessions.filter(wasMissed)];
};

/**
 * Brings what the pod lists until it lists nothing that was not tried: the player may go on while their sessions
 * are read. Resolves to what the server still lacks.
 */
const syncAll = async <Session extends RecordedSession>(sync: Sync<Session>) => {
  const { dispatch, source, tried, arrived, empty } = sync;
  for (;;) {
    const listed = await source.list();
    const untried = listed.filter((session) => !tried.has(sessionNumberOf(session)));
    if (untried.length === 0) {
      return listed;
    }
    sync.hasCompleted = false;
    dispatch(SYNC_START(listed));
    dispatch(say(`Syncing ${untried.length} sessions`));
    const sessions = await inOrder(sync, untried);
    const report = progressReporter(dispatch, sessions);
    for (const [position, session] of sessions.entries()) {
      await syncSession(sync, session, (percent) => report(position, percent));
    }
    dispatch(SYNC_PROGRESS({ progress: 100, session: sessions.length }));
    sync.hasCompleted = tried.size === arrived.size + empty.size;
  }
};

/** What the pod has not finished writing stays offered. */
const reportSuccess =
  (sessionIds: readonly number[], unfinished: readonly RecordedSession[]): AppThunk =>
  (dispatch) => {
    dispatch(SYNC_SUCCESS([...new Set(sessionIds)]));
    if (unfinished.length > 0) {
      dispatch(SNAPSHOTS_RECEIVED([...unfinished]));
    }
  };

/** A pod that still holds something is neither emptied nor switched off. */
const finishSync = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  listed: readonly Session[],
) => {
  const { api, dispatch, source, arrived, empty, sessionIds, playerId } = sync;
  // The server may go on asking a classic pod for a session that it has just got.
  const left = source.isListedByServer
    ? listed
    : listed.filter((session) => !arrived.has(sessionNumberOf(session)));
  const missed = left.map(sessionNumberOf).filter((sessionNumber) => !empty.has(sessionNumber));
  if (missed.length > 0) {
    sync.hasCompleted = false;
    throw new KnownTrouble('sessions', `Still on the pod: ${missed.join(', ')}`);
  }
  sync.hasCompleted = true;
  await (left.length > 0 ? source.leave() : source.release());
  dispatch(say('All sessions synced successfully'));
  const lostIds =
    arrived.size > sessionIds.length && playerId !== null ? await findLostIds(api, playerId) : [];
  dispatch(reportSuccess([...sessionIds, ...lostIds], left));
};

/** The user goes on from the finished sync to setting its sessions up. */
export const sessionUploadComplete = (): AppThunk => (dispatch) => {
  dispatch(SYNCING_COMPLETE());
};

const SOMETHING_HAPPENED = 'All sessions synced but something happened';

export interface SyncOptions<Session extends RecordedSession = RecordedSession> {
  playerId?: number | null;
  /** Called after each session that came to the server. */
  onArrival?: () => void;
  /** Uploads only these, even if the server has them, and leaves the pod as it is. */
  only?: readonly Session[];
}

/**
 * Brings a pod's new sessions to the server, one after another. The sessions are listed anew, since other phones
 * may have brought some. Never rejects: the store tells how it went.
 */
export const syncData =
  <Session extends RecordedSession>(
    pod: PodRecord,
    open: (pod: PodRecord) => AppThunk<Promise<SessionSource<Session>>>,
    { playerId = null, onArrival = () => {}, only }: SyncOptions<Session> = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    dispatch(SYNC_START([...(only ?? getState().pod.snapshots ?? [])]));
    AppEventBus.emit(SYNC_START.type);
    allowScreenToSleep(false).catch(logError);
    let sync: Sync<Session> | undefined;
    try {
      const source = await dispatch(open(pod));
      if (api.signal.aborted) {
        throw new RequestFailure('ended');
      }
      const arrived = new Set<number>();
      const listOnly = async () => {
        await source.list();
        return (only ?? []).filter((session) => !arrived.has(sessionNumberOf(session)));
      };
      sync = {
        api,
        dispatch,
        pod,
        playerId,
        source: only ? { ...source, list: listOnly, release: source.leave } : source,
        onArrival,
        sessionIds: [],
        tried: new Set(),
        arrived,
        empty: new Set(),
        hasCompleted: false,
      };
      await finishSync(sync, await syncAll(sync));
    } catch (error) {
      const hasCompleted = sync?.hasCompleted ?? false;
      trackSyncFailed(error, SOMETHING_HAPPENED);
      dispatch(say(messageOf(error)));
      if (sync && hasCompleted) {
        dispatch(say(SOMETHING_HAPPENED));
        dispatch(reportSuccess(sync.sessionIds, getState().pod.snapshots ?? []));
        // The pod may have recorded more since it was last listed.
        dispatch(SNAPSHOTS_ERROR(messageOf(error)));
      }
      dispatch(SYNC_FAILED({ error, hasCompleted }));
      sync?.source.leave().catch(logError);
    } finally {
      allowScreenToSleep(true).catch(logError);
    }
  };
