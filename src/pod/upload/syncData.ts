import type { Api } from '@/core/api/Api';
import { failureOf, RequestFailure } from '@/core/api/RequestFailure';
import { AppEventBus } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import type { AppDispatch, AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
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
import { selectOfferedSessions } from '@/pod/podSlice';
import { KnownTrouble } from '@/pod/podTrouble';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { idAmong, readUnsetSessions } from './lostAnswers';
import { forgetMissedSessions, missedSessions, rememberMissedSessions } from './missedSessions';
import { listPod, type PodListing, waitingSessions } from './podList';
import { isLonger, MIN_GROWTH_TIME_MS, mayJustHaveBegun } from './recording';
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
  /** What was offered before, if that is known, and all that the pod has listed since. */
  known: readonly Session[] | undefined;
  /** What the pod listed last, and when. */
  latest: { recorded: readonly Session[]; newSessions: readonly Session[]; at: number };
  looks: number;
  /** The server's ids of sessions that need not be sent, as far as they were found. */
  arrivedBefore: ReadonlyMap<number, number | undefined>;
  /** Still on the pod after a sync that could not bring everything. */
  waiting: Session[];
  /** Whether the pod records, as far as its list tells. */
  isRecording: boolean;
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

/** Lists the pod and holds that against all that it has listed before. */
const look = async <Session extends RecordedSession>(sync: Sync<Session>) => {
  const { source, known, arrived, empty } = sync;
  const { leftOut, ...listing } = await listPod(source.ask, known);
  const all = [...(known ?? []), ...listing.recorded];
  sync.known = [...new Map(all.map((session) => [sessionNumberOf(session), session])).values()];
  sync.latest = { ...listing, at: Date.now() };
  sync.looks += 1;
  const isOpen = (session: Session) =>
    !arrived.has(sessionNumberOf(session)) && !empty.has(sessionNumberOf(session));
  return { ...listing, leftOut: leftOut.filter(isOpen) };
};

/** Of a session that grows the pod hands out the beginning, and the server would never ask for the rest. */
const isGrowing = async <Session extends RecordedSession>(sync: Sync<Session>, session: Session) => {
  const { recorded, at } = sync.latest;
  const isSame = (other: Session) => sessionNumberOf(other) === sessionNumberOf(session);
  if (!recorded.slice(-1).some(isSame)) {
    return false;
  }
  await sleep(Math.max(0, at + MIN_GROWTH_TIME_MS - Date.now()));
  await look(sync);
  const listed = sync.latest.recorded.find(isSame);
  if (!listed) {
    throw new SessionMissed(new Error('The pod does not tell whether it still records the session'));
  }
  return isLonger(listed, session);
};

/** A long match takes some ten megabytes. */
const MIN_FREE_BYTES = 20_000_000;

/** The pod's module and the file system don't say so by themselves. */
const expectFreeSpace = async (error: unknown) => {
  const freeSpace = await rawFile.freeSpace().catch(() => Number.POSITIVE_INFINITY);
  if (freeSpace < MIN_FREE_BYTES) {
    throw new KnownTrouble('phoneFull', messageOf(error));
  }
};

const readSession = async <Session extends RecordedSession>(
  { source }: Sync<Session>,
  session: Session,
  onProgress: (percent: number) => void,
) => {
  try {
    return await source.read(session, onProgress);
  } catch (error) {
    await expectFreeSpace(error);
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
  { api, source, playerId }: Sync<Session>,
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
  if (failureOf(failure).response) {
    throw new SessionMissed(failure);
  }
  const sessionId = source.isListedByServer
    ? undefined
    : idAmong(await readUnsetSessions(api, playerId), session);
  if (hasArrived || sessionId !== undefined) {
    return sessionId ?? null;
  }
  throw new SessionMissed(failure);
};

const finishSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  sessionId: number | null,
) => {
  const { api, dispatch, pod, source } = sync;
  const sessionNumber = sessionNumberOf(session);
  dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: sessionId ?? -1, sessionNumber }));
  dispatch(say(`Sync completed. Session ID is ${sessionId}`));
  sync.arrived.add(sessionNumber);
  if (sessionId !== null) {
    sync.sessionIds.push(sessionId);
  }
  sync.onArrival();
  await source.noteArrival(session);
  await forgetMissedSessions(api, pod.uuid, sessionNumber);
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

/** Lets the sync go past a session that stays on the pod. Rejects when that can't be written down. */
const noteMissed = async <Session extends RecordedSession>(
  { api, pod, source }: Sync<Session>,
  session: Session,
) => {
  await rememberMissedSessions(api, pod.uuid, sessionNumberOf(session)).catch((error: unknown) => {
    if (!source.isListedByServer) {
      throw new KnownTrouble('sessions', messageOf(error));
    }
  });
};

/** A silence ends the sync: thirty of them would take an hour. */
const passMissedSession = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  { message, reason }: SessionMissed,
) => {
  sync.dispatch(SYNC_SESSION_COMPLETE({ snapshot: session, sessionId: -1 }));
  sync.dispatch(say(message));
  await noteMissed(sync, session);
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
    await rememberMissedSessions(api, pod.uuid, sessionNumberOf(session)).catch(logError);
  }
  latestEnd = end;
};

const sendUnlessGrowing = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  session: Session,
  request: SessionUploadRequest,
) => ((await isGrowing(sync, session)) ? 'unfinished' : sendSession(sync, session, request));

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
    const arrivedId = sync.arrivedBefore.get(sessionNumberOf(session));
    if (arrivedId !== undefined) {
      await finishSession(sync, session, arrivedId);
      trackSyncComplete(syncId);
      return;
    }
    const request = await readSession(sync, session, onProgress);
    if (typeof request === 'string') {
      passEmptySession(sync, session, request, syncId);
      return;
    }
    const sessionId = await sendUnlessGrowing(sync, session, request).finally(() => {
      if (!source.keepsFiles) {
        rawFile.remove(request.filePath).catch(logError);
      }
    });
    if (sessionId === 'unfinished') {
      sync.isRecording = true;
      await noteMissed(sync, session);
      passEmptySession(sync, session, sessionId, syncId);
      return;
    }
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

/** The server's ids of sessions that seem to be missing there, but have arrived: their answers got lost. */
const findArrived = async <Session extends RecordedSession>(
  { api, playerId, source }: Sync<Session>,
  sessions: readonly Session[],
) => {
  const uncertain = sessions.filter(source.mayHaveArrived);
  const unset = uncertain.length > 0 ? await readUnsetSessions(api, playerId) : [];
  return new Map(uncertain.map((session) => [sessionNumberOf(session), idAmong(unset, session)]));
};

/**
 * Brings what the pod lists until it lists nothing that was not tried: the player may go on while their sessions
 * are read. No single list ends a sync, since it may be short. Resolves to the last one.
 */
const syncAll = async <Session extends RecordedSession>(sync: Sync<Session>) => {
  const { dispatch, tried, arrived, empty } = sync;
  for (;;) {
    const listing = await look(sync);
    const untried = listing.newSessions.filter((session) => !tried.has(sessionNumberOf(session)));
    if (untried.length === 0 && sync.looks > 1) {
      return listing;
    }
    if (untried.length > 0) {
      sync.hasCompleted = false;
      dispatch(SYNC_START(waitingSessions(listing)));
      dispatch(say(`Syncing ${untried.length} sessions`));
      sync.source.logStart?.(untried);
      for (const session of listing.leftOut) {
        await noteMissed(sync, session);
      }
      const sessions = await inOrder(sync, untried);
      sync.arrivedBefore = await findArrived(sync, sessions);
      const report = progressReporter(dispatch, sessions);
      for (const [position, session] of sessions.entries()) {
        await syncSession(sync, session, (percent) => report(position, percent));
      }
      dispatch(SYNC_PROGRESS({ progress: 100, session: sessions.length }));
      sync.hasCompleted =
        tried.size === arrived.size + empty.size &&
        listing.isReadable &&
        listing.leftOut.length === 0 &&
        sync.latest.newSessions.every((session) => tried.has(sessionNumberOf(session)));
    }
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

/**
 * What the pod holds and the server lacks. Of a classic pod's sessions the server may go on asking for one that it
 * has just got, and only the phone's notes tell which failed: they can't be relied on when the store is locked.
 */
const leftOnPod = <Session extends RecordedSession>(
  { source, known, tried, arrived, empty }: Sync<Session>,
  { newSessions }: PodListing<Session>,
) => {
  if (source.isListedByServer) {
    return newSessions;
  }
  const failed = (known ?? []).filter((session) => {
    const sessionNumber = sessionNumberOf(session);
    return tried.has(sessionNumber) && !empty.has(sessionNumber);
  });
  const left = new Map([...failed, ...newSessions].map((session) => [sessionNumberOf(session), session]));
  return [...left.values()].filter((session) => !arrived.has(sessionNumberOf(session)));
};

/** A pod that still holds something, or may do so, is neither emptied nor switched off. */
const finishSync = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  listing: PodListing<Session>,
) => {
  const { api, dispatch, source, arrived, empty, sessionIds, playerId } = sync;
  const left = leftOnPod(sync, listing);
  const missed = [...left, ...listing.leftOut]
    .map(sessionNumberOf)
    .filter((sessionNumber) => !empty.has(sessionNumber));
  const isOnlyRecording = sync.isRecording && arrived.size === 0;
  if (missed.length > 0 || !listing.isReadable || isOnlyRecording) {
    sync.hasCompleted = false;
    sync.waiting = waitingSessions({ ...listing, newSessions: left });
    const trouble = missed.length === 0 && listing.isReadable ? 'recording' : 'sessions';
    throw new KnownTrouble(trouble, `Still on the pod: ${missed.join(', ') || trouble}`);
  }
  sync.hasCompleted = true;
  const newest = listing.recorded.at(-1);
  const mayRecord = !source.tellsRecording && newest !== undefined && mayJustHaveBegun(newest);
  await (left.length > 0 || mayRecord ? source.leave() : source.release());
  dispatch(say('All sessions synced successfully'));
  const lostIds =
    arrived.size > sessionIds.length
      ? (await readUnsetSessions(api, playerId)).map(({ deviceSessionID }) => deviceSessionID)
      : [];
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

/** A pod of which only some sessions are wanted; it is not released. */
const onlyThese = <Session extends RecordedSession>(
  source: SessionSource<Session>,
  wanted: readonly Session[],
  arrived: ReadonlySet<number>,
): SessionSource<Session> => ({
  ...source,
  ask: async () => {
    await source.ask();
    const isMissingOnServer = (session: Session) => !arrived.has(sessionNumberOf(session));
    return { recorded: wanted, isReadable: true, isMissingOnServer };
  },
  release: source.leave,
  mayHaveArrived: () => false,
});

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
    const offered = selectOfferedSessions(getState(), pod);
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
      sync = {
        api,
        dispatch,
        pod,
        playerId,
        source: only ? onlyThese(source, only, arrived) : source,
        onArrival,
        known: only ? [] : offered?.filter(source.isOfFamily),
        latest: { recorded: [], newSessions: [], at: 0 },
        looks: 0,
        arrivedBefore: new Map(),
        waiting: [],
        isRecording: false,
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
      if (sync && sync.waiting.length > 0) {
        dispatch(SNAPSHOTS_RECEIVED(sync.waiting));
      }
      sync?.source.leave().catch(logError);
    } finally {
      allowScreenToSleep(true).catch(logError);
    }
  };
