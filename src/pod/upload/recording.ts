import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { isPodSnapshot, podTimeToMs, type RecordedSession } from '@/pod/RecordedSession';

/* Most pods don't say that they record; their lists show it. */

/** In this time a session that is being recorded grows, however the pod counts it. */
export const MIN_GROWTH_TIME_MS = 3000;

const lengthOf = (session: RecordedSession) =>
  isPodSnapshot(session) ? session.estimatedNumMessages : session.duration;

export const isLonger = (session: RecordedSession, before: RecordedSession) =>
  lengthOf(session) > lengthOf(before);

/** A pod may not tell yet how much such a session holds. */
const JUST_BEGUN_MS = 10 * MILLIS_IN_MINUTE;

/** A start that could not be read, or comes from a clock that was never set, excludes nothing. */
export const mayJustHaveBegun = ({ startTime }: RecordedSession) =>
  startTime <= 0 || Date.now() - podTimeToMs(startTime) < JUST_BEGUN_MS;
