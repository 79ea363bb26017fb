import type { AppThunk } from '@/core/store/AppThunk';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { SESSIONS_REFUSED, SNAPSHOTS_RECEIVED, SYNC_SUCCESS } from '@/pod/podActions';
import { PodError } from '@/pod/podFailure';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { readUnsetSessions } from './lostAnswers';
import { type ComparedPodList, waitingSessions } from './podList';
import { countOutcomes, outcomeOf, type Sync } from './Sync';
import { noteMissed } from './syncSession';

/** The app continues to offer the sessions that the pod is still recording or writing. */
export const reportSuccess =
  (sessionIds: readonly number[], unfinished: readonly RecordedSession[]): AppThunk =>
  (dispatch) => {
    dispatch(SYNC_SUCCESS([...new Set(sessionIds)]));
    if (unfinished.length > 0) {
      dispatch(SNAPSHOTS_RECEIVED([...unfinished]));
    }
  };

/** The server's ids of sessions whose answers got lost. */
const findLostIds = async <Session extends RecordedSession>(sync: Sync<Session>) =>
  countOutcomes(sync, 'arrived') > sync.sessionIds.length
    ? (await readUnsetSessions(sync.api, sync.playerId)).map(({ deviceSessionID }) => deviceSessionID)
    : [];

/**
 * Ends a sync. The pod is released (restarted or switched off) only if the server certainly has all its sessions.
 */
export const finishSync = async <Session extends RecordedSession>(
  sync: Sync<Session>,
  listing: ComparedPodList<Session>,
) => {
  const { dispatch, source } = sync;
  const waiting = waitingSessions(listing);
  sync.hasCompleted = false;
  sync.waiting = waiting;
  for (const session of waiting.filter((other) => outcomeOf(sync, other) === 'empty')) {
    // The sync treated this session as empty, and may have reported that, but now the pod lists its length.
    await noteMissed(sync, session);
  }
  // A session that the sync has not tried counts as missed, too.
  const missed = waiting.filter((session) => (outcomeOf(sync, session) ?? 'missed') === 'missed');
  if (missed.length > 0 || !listing.hasReadableList) {
    const numbers = missed.map(sessionNumberOf).join(', ');
    throw new PodError('sessions', `Still on the pod: ${numbers || 'sessions'}`);
  }
  // If other sessions have arrived, the sync was a success, and the app offers this one for the next sync.
  if (countOutcomes(sync, 'recording') > 0 && countOutcomes(sync, 'arrived') === 0) {
    throw new PodError('recording', 'Still on the pod: recording');
  }
  sync.hasCompleted = true;
  dispatch(SESSIONS_REFUSED(listing.refused.length));
  await (listing.mayHaveUnsyncedSessions ? source.leave() : source.release());
  dispatch(logDiagnostic('All sessions synced successfully'));
  dispatch(reportSuccess([...sync.sessionIds, ...(await findLostIds(sync))], waiting));
};
