import type { Api } from '@/core/api/Api';
import type { AppDispatch } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { messageOf } from '@/pod/link/messageOf';
import type { PodRecord } from '@/pod/PodRecord';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { listPod } from './podList';
import { MIN_GROWTH_TIME_MS } from './recording';
import type { SessionSource } from './SessionSource';

/** One sync on its way. */
export interface Sync<Session extends RecordedSession> {
  api: Api;
  dispatch: AppDispatch;
  pod: PodRecord;
  playerId: number | null;
  source: SessionSource<Session>;
  onArrival: () => void;
  /** What was offered before, if that is known, and all that the pod has listed since. */
  known: readonly Session[] | undefined;
  /** What the pod listed last. A session that it was recording is longer once `growth` has ended. */
  latest: { recorded: readonly Session[]; newSessions: readonly Session[]; growth: Promise<void> };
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
export class SessionMissed extends Error {
  constructor(readonly reason: unknown) {
    super(messageOf(reason));
  }
}

/** Lists the pod and holds that against all that it has listed before. */
export const look = async <Session extends RecordedSession>(sync: Sync<Session>) => {
  const { source, known, arrived, empty } = sync;
  const { leftOut, ...listing } = await listPod(source.ask, known);
  const all = [...(known ?? []), ...listing.recorded];
  sync.known = [...new Map(all.map((session) => [sessionNumberOf(session), session])).values()];
  sync.latest = { ...listing, growth: sleep(MIN_GROWTH_TIME_MS) };
  sync.looks += 1;
  const isOpen = (session: Session) =>
    !arrived.has(sessionNumberOf(session)) && !empty.has(sessionNumberOf(session));
  return { ...listing, leftOut: leftOut.filter(isOpen) };
};
