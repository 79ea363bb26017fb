import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { podTimeToMs } from '@/platform/pod/podTime';
import { hasCredibleStart, isPodSnapshot, type RecordedSession } from '@/pod/RecordedSession';

/* Most pods don't report that they are recording. The app finds out from their lists. */

/** A session that is being recorded grows within this time, however the pod measures its length. */
export const TIME_TO_GROW_MS = 3000;

export const lengthOf = (session: RecordedSession) =>
  isPodSnapshot(session) ? session.estimatedNumMessages : session.duration;

export const isLonger = (session: RecordedSession, before: RecordedSession) =>
  lengthOf(session) > lengthOf(before);

/** How long after its start a session may be listed without its length. */
const JUST_BEGUN_MS = 10 * MILLIS_IN_MINUTE;

/**
 * Whether the pod may still be recording its newest session. If the pod's clock was never set, only a missing
 * length shows that.
 */
export const mayStillBeRecording = (newest: RecordedSession) =>
  hasCredibleStart(newest)
    ? Math.abs(Date.now() - podTimeToMs(newest.startTime)) < JUST_BEGUN_MS
    : lengthOf(newest) === 0;
