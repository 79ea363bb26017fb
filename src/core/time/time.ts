import dayjs from 'dayjs';

/*
 * A day key stands for a calendar day. It is the timestamp, in milliseconds, at which that day begins in UTC,
 * whatever the user's time zone.
 */

export const DAYS_IN_WEEK = 7;
export const MILLIS_IN_SECOND = 1000;
export const MILLIS_IN_MINUTE = 60 * MILLIS_IN_SECOND;
export const MILLIS_IN_DAY = 24 * 60 * MILLIS_IN_MINUTE;
export const MILLIS_IN_WEEK = DAYS_IN_WEEK * MILLIS_IN_DAY;
/** Timestamps count from 1 January 1970, a Thursday, but weeks begin on a Monday. */
export const MILLIS_THUR_TO_MON = 3 * MILLIS_IN_DAY;

export const getUtcOffsetSeconds = () => -new Date().getTimezoneOffset() * 60;

const msBehindUtc = (moment: number) => new Date(moment).getTimezoneOffset() * MILLIS_IN_MINUTE;

/** Shifts a timestamp so that it shows the user's local time when it is read as UTC. */
export const wallClockOf = (moment: number) => moment - msBehindUtc(moment);

/** Reverses `wallClockOf`, with the UTC offset of that day, which may differ from today's. */
export const momentOf = (wallClock: number) => wallClock + msBehindUtc(wallClock + msBehindUtc(wallClock));

/** The user's local time now, in the form that `wallClockOf` returns. */
export const getLocalTime = () => wallClockOf(Date.now());

/** Before 1970, the first remainder is negative, so `unit` is added. For later times, the second `%` undoes this. */
const floorTo = (timestamp: number, unit: number, shift = 0) =>
  timestamp - ((((timestamp + shift) % unit) + unit) % unit);

export const timestampToDayStart = (timestamp: number) => floorTo(timestamp, MILLIS_IN_DAY);

/** Whole days: `from` is the key of the first day, and `to` is the key of the day after the last. */
export const dayRange = (first: number, last = first) => ({
  from: timestampToDayStart(first),
  to: timestampToDayStart(last) + MILLIS_IN_DAY,
});

export const timestampToWeekStart = (timestamp: number) =>
  floorTo(timestamp, MILLIS_IN_WEEK, MILLIS_THUR_TO_MON);
export const timestampToMinutesStart = (timestamp: number) => floorTo(timestamp, MILLIS_IN_MINUTE);

/** The key of the current day in the user's time zone. */
export const getToday = () => timestampToDayStart(getLocalTime());

export const timestampToMillis = (seconds: number) => seconds * MILLIS_IN_SECOND;

export const isToday = (timestamp: number) => timestampToDayStart(timestamp) === getToday();

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** Formats seconds as "1:02:05", or as "1:05" below an hour. */
export const formatDuration = (duration: number) => {
  const hours = Math.floor(duration / 3600);
  const minutes = Math.floor((duration % 3600) / 60);
  const seconds = twoDigits(Math.floor(duration % 60));
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${seconds}` : `${minutes}:${seconds}`;
};

/** Sets the time of day ("HH:mm") of a timestamp, in UTC. Its seconds stay. */
export const convertTimeStringToUnix = (dayMs: number, time: string) => {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const seconds = dayMs - timestampToMinutesStart(dayMs);
  return timestampToDayStart(dayMs) + (hour * 60 + minute) * MILLIS_IN_MINUTE + seconds;
};

/** Reads a text such as "90'" as minutes, and returns milliseconds. */
export const getMillisFromMinutes = (text: string | null | undefined) =>
  text ? Number(text.replace("'", '')) * MILLIS_IN_MINUTE : undefined;

/** The number of whole days in local time, so that a change to summer time makes no difference. */
export const getDaysBetweenUtcTimestampSeconds = (a: number, b: number) =>
  dayjs(timestampToMillis(a)).diff(dayjs(timestampToMillis(b)), 'day');
