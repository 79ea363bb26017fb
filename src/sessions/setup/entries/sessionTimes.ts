import {
  convertTimeStringToUnix,
  MILLIS_IN_DAY,
  MILLIS_IN_MINUTE,
  MILLIS_IN_SECOND,
  momentOf,
  timestampToMinutesStart,
} from '@/core/time/time';

/** A session's start and end in milliseconds, as wall-clock times stored as if they were UTC. */
export interface RecordedTime {
  sessionTimestampStart: number;
  sessionTimestampEnd: number;
}

/** The offsets of all time zones are multiples of 15 minutes. */
const ZONE_STEP_S = 15 * 60;

/**
 * The real start and end of a session, in Unix seconds. The phone may be in another time zone by now. The
 * session's own zone is the difference between its wall-clock start and its real start, if the server sends
 * that as `startTime`. Otherwise, the phone's zone is used.
 */
export const momentsOf = ({
  startTime,
  sessionTimestampStart,
  sessionTimestampEnd,
}: RecordedTime & { startTime: number }) => {
  const aheadOfUtc = Math.floor(sessionTimestampStart / MILLIS_IN_SECOND) - startTime;
  const isZoneKnown = aheadOfUtc !== 0 && aheadOfUtc % ZONE_STEP_S === 0;
  const toMoment = (wallClock: number) =>
    isZoneKnown ? wallClock / MILLIS_IN_SECOND - aheadOfUtc : momentOf(wallClock) / MILLIS_IN_SECOND;
  return { start: toMoment(sessionTimestampStart), end: toMoment(sessionTimestampEnd) };
};

/**
 * Converts a time of day to a time within the session, in milliseconds. A time of day before the session's start
 * belongs to the next day, if the session was still running then.
 */
export const timeInSession = ({ sessionTimestampStart, sessionTimestampEnd }: RecordedTime, time: string) => {
  const onFirstDay = convertTimeStringToUnix(sessionTimestampStart, time);
  // A match may begin up to a minute before the recording.
  const isBefore = onFirstDay < sessionTimestampStart - MILLIS_IN_MINUTE;
  const isOfNextDay = timestampToMinutesStart(onFirstDay + MILLIS_IN_DAY) <= sessionTimestampEnd;
  return isBefore && isOfNextDay ? onFirstDay + MILLIS_IN_DAY : onFirstDay;
};

/** The character after a number of minutes, as in "45'". */
export const MINUTE_MARK = "'";

/** The minutes in a text such as "45'"; 0 if it contains no number. */
export const minutesIn = (duration: unknown) =>
  Number.parseInt(String(duration ?? '').replace(MINUTE_MARK, ''), 10) || 0;

/** The end of a half or a training that begins at `time` and lasts `duration` minutes. */
export const endOf = (session: RecordedTime, time: string, duration: unknown) =>
  timeInSession(session, time) + minutesIn(duration) * MILLIS_IN_MINUTE;
