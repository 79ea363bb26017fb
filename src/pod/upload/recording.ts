import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { podTimeToMs } from '@/platform/pod/podTime';
import { hasCredibleStart, isPodSnapshot, type RecordedSession } from '@/pod/RecordedSession';

/* Most pods don't say that they record; their lists show it. */

/** In this time a session that is being recorded grows, however the pod counts it. */
export const MIN_GROWTH_TIME_MS = 3000;

export const lengthOf = (session: RecordedSession) =>
  isPodSnapshot(session) ? session.estimatedNumMessages : session.duration;

export const isLonger = (session: RecordedSession, before: RecordedSession) =>
  lengthOf(session) > lengthOf(before);

/** For so long after its start, a session may be listed without its length. */
const JUST_BEGUN_MS = 10 * MILLIS_IN_MINUTE;

/** Whether a pod's newest session may still go on. With a clock that was never set, only its length tells. */
export const mayStillBeRecording = (newest: RecordedSession) =>
  hasCredibleStart(newest)
    ? Math.abs(Date.now() - podTimeToMs(newest.startTime)) < JUST_BEGUN_MS
    : lengthOf(newest) === 0;
