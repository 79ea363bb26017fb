import {
  convertTimeStringToUnix,
  MILLIS_IN_DAY,
  MILLIS_IN_MINUTE,
  timestampToMinutesStart,
} from '@/core/time/time';
import { formatDateFromUnix } from '@/i18n/format';

/** A session's start and end: milliseconds, wall-clock times carried as UTC. */
export interface RecordedTime {
  sessionTimestampStart: number;
  sessionTimestampEnd: number;
}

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

export const timeOfDay = (ms: number) => formatDateFromUnix(ms, 'HH:mm');

/** Behind a number of minutes. */
export const MINUTE_MARK = "'";

/** Zero for what is no number. */
export const minutesIn = (duration: unknown) =>
  Number.parseInt(String(duration ?? '').replace(MINUTE_MARK, ''), 10) || 0;

/** When something ends that begins at a time of day and lasts a number of minutes. */
export const endOf = (session: RecordedTime, time: string, duration: unknown) =>
  timeInSession(session, time) + minutesIn(duration) * MILLIS_IN_MINUTE;
