import { say } from '@/pod/link/say';
import { SYNC_PROGRESS, SYNC_START } from '@/pod/podActions';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { idAmong, readUnsetSessions } from './lostAnswers';
import { missedSessions } from './missedSessions';
import { waitingSessions } from './podList';
import { look, type Sync } from './Sync';
import { progressReporter } from './syncProgress';
import { noteMissed, syncSession } from './syncSession';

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
export const syncAll = async <Session extends RecordedSession>(sync: Sync<Session>) => {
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
