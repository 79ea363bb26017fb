import type { Api } from '@/core/api/Api';
import type { AppDispatch } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { messageOf } from '@/pod/link/messageOf';
import type { PodRecord } from '@/pod/PodRecord';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { listPod, withoutRepeats } from './podList';
import { isLonger, TIME_TO_GROW_MS } from './recording';
import type { SessionSource } from './SessionSource';

/**
 * What became of a session. `unfinished`: the pod has not finished writing it. `recording`: the pod is still
 * recording it. The app offers both for the next sync. `refused`: the server can't read it. `missed`: it has
 * not been transferred.
 */
export type SessionOutcome = 'arrived' | 'empty' | 'unfinished' | 'recording' | 'refused' | 'missed';

interface SyncParams<Session extends RecordedSession> {
  api: Api;
  dispatch: AppDispatch;
  pod: PodRecord;
  playerId: number | null;
  source: SessionSource<Session>;
  onArrival: () => void;
  /** The sessions that the app offered before this sync, and all that the pod has listed since. */
  known: readonly Session[];
}

/** The state of a running sync. */
export interface Sync<Session extends RecordedSession> extends SyncParams<Session> {
  /** The numbers of the sessions that the server was asked about. */
  checkedNumbers: ReadonlySet<number>;
  /** The pod's latest list. A session that is being recorded will be longer once `timeToGrow` has resolved. */
  latest: { recorded: readonly Session[]; timeToGrow: Promise<void> };
  /** The sessions that this sync has tried, by their number. It tries each one once. */
  tried: Map<number, { session: Session; outcome: SessionOutcome }>;
  /**
   * By session number: the server's id of a session that need not be sent, or undefined if it was not found there.
   */
  arrivedBefore: ReadonlyMap<number, number | undefined>;
  /** The sessions that are still on the pod after a sync that could not upload them all. */
  waiting: Session[];
  /** The server's ids of the uploaded sessions. */
  sessionIds: number[];
  /** Whether all sessions that the server was asked about have been handled. */
  hasCompleted: boolean;
}

export const createSync = <Session extends RecordedSession>(params: SyncParams<Session>): Sync<Session> => ({
  ...params,
  checkedNumbers: new Set(),
  latest: { recorded: [], timeToGrow: Promise.resolve() },
  tried: new Map(),
  arrivedBefore: new Map(),
  waiting: [],
  sessionIds: [],
  hasCompleted: false,
});

/** One session could not be transferred, but pod and server still answer, so the sync tries the next one. */
export class MissedSessionError extends Error {
  constructor(readonly reason: unknown) {
    super(messageOf(reason));
  }
}

export const outcomeOf = <Session extends RecordedSession>({ tried }: Sync<Session>, session: Session) =>
  tried.get(sessionNumberOf(session))?.outcome;

export const countOutcomes = <Session extends RecordedSession>(
  { tried }: Sync<Session>,
  outcome: SessionOutcome,
) => [...tried.values()].filter((result) => result.outcome === outcome).length;

/**
 * Whether this sync has finished with a session that it has sent or found empty. If the session has grown
 * since then, it must be sent again, because the server would never ask for the rest. Undefined for all other
 * sessions.
 */
const isSettled = <Session extends RecordedSession>({ tried }: Sync<Session>, session: Session) => {
  const result = tried.get(sessionNumberOf(session));
  return result?.outcome === 'arrived' || result?.outcome === 'empty'
    ? !isLonger(session, result.session)
    : undefined;
};

/** Lists the pod's sessions without asking the server. */
export const listAgain = async <Session extends RecordedSession>(sync: Sync<Session>) => {
  const list = await sync.source.list();
  const listed = new Set(list.recorded.map(sessionNumberOf));
  sync.known = withoutRepeats([...sync.known, ...list.recorded]).map((session) =>
    listed.has(sessionNumberOf(session)) ? { ...session, wasLeftOut: false } : session,
  );
  sync.latest = { recorded: list.recorded, timeToGrow: sleep(TIME_TO_GROW_MS) };
  return list;
};

/** Lists the pod's sessions, and compares them with the earlier lists and with the server's records. */
export const refreshListing = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  { isFirstListing }: { isFirstListing: boolean },
) => {
  const source = { ...sync.source, list: () => listAgain(sync) };
  const listing = await listPod(sync.api, source, {
    known: sync.known,
    isSettled: (session) => isSettled(sync, session),
    isFirstListing,
  });
  sync.checkedNumbers = new Set(sync.known.map(sessionNumberOf));
  return listing;
};

/** Whether nothing is left to upload. False if the pod has listed a session that the server was not asked about. */
export const hasUploadedAll = <Session extends RecordedSession>({
  hasCompleted,
  known,
  checkedNumbers,
}: Sync<Session>) => hasCompleted && known.every((session) => checkedNumbers.has(sessionNumberOf(session)));
