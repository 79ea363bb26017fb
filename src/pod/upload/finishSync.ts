import type { AppThunk } from '@/core/store/AppThunk';
import { say } from '@/pod/link/say';
import { SNAPSHOTS_RECEIVED, SYNC_SUCCESS } from '@/pod/podActions';
import { KnownTrouble } from '@/pod/podTrouble';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { readUnsetSessions } from './lostAnswers';
import { type PodListing, waitingSessions } from './podList';
import { mayJustHaveBegun } from './recording';
import type { Sync } from './Sync';

/** What the pod has not finished writing stays offered. */
export const reportSuccess =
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
export const finishSync = async <Session extends RecordedSession>(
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
