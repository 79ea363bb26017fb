import {
  convertTimeStringToUnix,
  MILLIS_IN_DAY,
  MILLIS_IN_MINUTE,
  MILLIS_IN_SECOND,
  momentOf,
  timestampToMinutesStart,
} from '@/core/time/time';

/** A session's start and end: milliseconds, wall-clock times carried as UTC. */
export interface RecordedTime {
  sessionTimestampStart: number;
  sessionTimestampEnd: number;
}

/** All zones are whole quarters of an hour apart. */
const ZONE_STEP_S = 15 * 60;

/**
 * When a session was played, in Unix seconds. Its player may be in another zone by now, so that the server's own start
 * counts, unless that is the clock's time as well.
 */
export const momentsOf = ({
  startTime,
  sessionTimestampStart,
  sessionTimestampEnd,
}: RecordedTime & { startTime: number }) => {
  const aheadOfUtc = Math.floor(sessionTimestampStart / MILLIS_IN_SECOND) - startTime;
  const isZoneTold = aheadOfUtc !== 0 && aheadOfUtc % ZONE_STEP_S === 0;
  const toMoment = (wallClock: number) =>
    isZoneTold ? wallClock / MILLIS_IN_SECOND - aheadOfUtc : momentOf(wallClock) / MILLIS_IN_SECOND;
  return { start: toMoment(sessionTimestampStart), end: toMoment(sessionTimestampEnd) };
};

/**
 * A time of day within a session, with the seconds of its start. After midnight it is the next day's, as far as
 * the session still runs then.
 */
export const timeInSession = ({ sessionTimestampStart, sessionTimestampEnd }: RecordedTime, time: string) => {
  const moment = convertTimeStringToUnix(sessionTimestampStart, time);
  const isBefore = moment < sessionTimestampStart - MILLIS_IN_MINUTE;
  const isOfNextDay = timestampToMinutesStart(moment + MILLIS_IN_DAY) <= sessionTimestampEnd;
  return isBefore && isOfNextDay ? moment + MILLIS_IN_DAY : moment;
};

/** Behind a number of minutes. */
export const MINUTE_MARK = "'";

/** Zero for what is no number. */
export const minutesIn = (duration: unknown) =>
  Number.parseInt(String(duration ?? '').replace(MINUTE_MARK, ''), 10) || 0;

/** When something ends that begins at a time of day and lasts a number of minutes. */
export const endOf = (session: RecordedTime, time: string, duration: unknown) =>
  timeInSession(session, time) + minutesIn(duration) * MILLIS_IN_MINUTE;
