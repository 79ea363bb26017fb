import dayjs from 'dayjs';

/*
 * A day key names a calendar day: a UTC timestamp in milliseconds that reads like the user's wall clock.
 */

export const DAYS_IN_WEEK = 7;
export const MILLIS_IN_SECOND = 1000;
export const MILLIS_IN_MINUTE = 60 * MILLIS_IN_SECOND;
export const MILLIS_IN_DAY = 24 * 60 * MILLIS_IN_MINUTE;
export const MILLIS_IN_WEEK = DAYS_IN_WEEK * MILLIS_IN_DAY;
/** 1970 began on a Thursday, weeks begin on a Monday. */
export const MILLIS_THUR_TO_MON = 3 * MILLIS_IN_DAY;

export const getUtcOffsetSeconds = () => -new Date().getTimezoneOffset() * 60;

const msBehindUtc = (moment: number) => new Date(moment).getTimezoneOffset() * MILLIS_IN_MINUTE;

/** A moment as the user's clock showed it then, carried as UTC. */
export const wallClockOf = (moment: number) => moment - msBehindUtc(moment);

/** The moment at which the user's clock showed that time. Its offset is the one of that day, not of today. */
export const momentOf = (wallClock: number) => wallClock + msBehindUtc(wallClock + msBehindUtc(wallClock));

/** Now, as the user's clock shows it. */
export const getLocalTime = () => wallClockOf(Date.now());

const floorTo = (timestamp: number, unit: number, shift = 0) =>
  timestamp - ((((timestamp + shift) % unit) + unit) % unit);

export const timestampToDayStart = (timestamp: number) => floorTo(timestamp, MILLIS_IN_DAY);

/** The days from one moment to another: the first one's key, and that of the day after the last. */
export const daysOf = (first: number, last = first) => ({
  from: timestampToDayStart(first),
  to: timestampToDayStart(last) + MILLIS_IN_DAY,
});

export const timestampToWeekStart = (timestamp: number) =>
  floorTo(timestamp, MILLIS_IN_WEEK, MILLIS_THUR_TO_MON);
export const timestampToMinutesStart = (timestamp: number) => floorTo(timestamp, MILLIS_IN_MINUTE);

/** The key of the user's own day, which begins at other moments than the UTC day. */
export const getToday = () => timestampToDayStart(getLocalTime());

export const timestampToMillis = (seconds: number) => seconds * MILLIS_IN_SECOND;

export const isToday = (timestamp: number) => timestampToDayStart(timestamp) === getToday();

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** "1:02:05", or "1:05" below an hour. */
export const formatDuration = (duration: number) => {
  const hours = Math.floor(duration / 3600);
  const minutes = Math.floor((duration % 3600) / 60);
  const seconds = twoDigits(Math.floor(duration % 60));
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${seconds}` : `${minutes}:${seconds}`;
};

/** A time of day, "HH:mm", on the UTC day of a timestamp, whose seconds stay. */
export const convertTimeStringToUnix = (dayMs: number, time: string) => {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const seconds = dayMs - timestampToMinutesStart(dayMs);
  return timestampToDayStart(dayMs) + (hour * 60 + minute) * MILLIS_IN_MINUTE + seconds;
};

/** The milliseconds of a text such as "90'". */
export const getMillisFromMinutes = (text: string | null | undefined) =>
  text ? Number(text.replace("'", '')) * MILLIS_IN_MINUTE : undefined;

/** Whole days by the local calendar, so that a change of clocks in between does not count. */
export const getDaysBetweenUtcTimestampSeconds = (a: number, b: number) =>
  dayjs(timestampToMillis(a)).diff(dayjs(timestampToMillis(b)), 'day');
