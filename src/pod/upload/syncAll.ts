import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { SYNC_PROGRESS, SYNC_START } from '@/pod/podActions';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { findArrived } from './lostAnswers';
import { missedSessions } from './missedSessions';
import { type ComparedPodList, waitingSessions } from './podList';
import { countOutcomes, refreshListing, type Sync } from './Sync';
import { progressReporter } from './syncProgress';
import { syncSession } from './syncSession';

/** Sessions that failed before come last, so that one that breaks every sync does not block the others. */
const putMissedLast = async <Session extends RecordedSession>(
  { api, pod }: Sync<Session>,
  sessions: readonly Session[],
) => {
  const missed = await missedSessions(api, pod.uuid);
  return [...sessions.filter((session) => !missed.has(session)), ...sessions.filter(missed.has)];
};

/** Uploads the listed sessions that this sync has not tried yet. Resolves to false if there are none. */
const syncUntried = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  listing: ComparedPodList<Session>,
) => {
  const { dispatch, source } = sync;
  const untried = listing.newSessions.filter((session) => !sync.tried.has(sessionNumberOf(session)));
  if (untried.length === 0) {
    return false;
  }
  sync.hasCompleted = false;
  dispatch(SYNC_START(waitingSessions(listing)));
  dispatch(logDiagnostic(`Syncing ${untried.length} sessions`));
  source.logStart(untried);
  const sessions = await putMissedLast(sync, untried);
  sync.arrivedBefore = await findArrived(sync, sessions);
  const report = progressReporter(dispatch, sessions);
  for (const [position, session] of sessions.entries()) {
    if (position > 0) {
      await source.assertNotRecording();
    }
    await syncSession(sync, session, (percent) => report(position, percent));
  }
  dispatch(SYNC_PROGRESS({ progress: 100, session: sessions.length }));
  sync.hasCompleted =
    listing.hasReadableList && listing.leftOut.length === 0 && countOutcomes(sync, 'missed') === 0;
  return true;
};

/**
 * Uploads sessions until the pod lists none that was not tried, since the player may record more meanwhile.
 * Resolves to the last listing.
 */
export const syncAll = async <Session extends RecordedSession>(sync: Sync<Session>) => {
  await syncUntried(sync, await refreshListing(sync, { isFirstListing: true }));
  for (;;) {
    await sync.source.assertNotRecording();
    const listing = await refreshListing(sync, { isFirstListing: false });
    if (!(await syncUntried(sync, listing))) {
      return listing;
    }
  }
};
