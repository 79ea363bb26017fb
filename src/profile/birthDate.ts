import { formatDate, parseDate } from '@/common/forms/dateText';
import { MILLIS_IN_DAY, MILLIS_IN_SECOND, timestampToMillis, wallClockOf } from '@/core/time/time';

/** The format of birth dates in forms, as in "9th May 2000". */
export const BIRTH_DATE_FORMAT = 'Do MMMM YYYY';

/*
 * The server stores a birth date as midnight UTC, while forms use the phone's time zone. Only year, month and day
 * are passed between the two, so that a birthday never moves to another day.
 */

export const birthDateText = (seconds: number) => {
  const date = new Date(timestampToMillis(seconds));
  const localDate = new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
  return formatDate(localDate, BIRTH_DATE_FORMAT);
};

const SECONDS_IN_DAY = MILLIS_IN_DAY / MILLIS_IN_SECOND;

/**
 * In the phone's health data, a birth date is midnight in the phone's time zone. Daylight saving time can
 * move it by an hour, so it is rounded to the nearest day.
 */
export const nearestDay = (seconds: number) =>
  Math.round(wallClockOf(timestampToMillis(seconds)) / MILLIS_IN_DAY) * SECONDS_IN_DAY;

/** The typed birth date in Unix seconds. */
export const birthDateSeconds = (text: string) => {
  const date = parseDate(text, BIRTH_DATE_FORMAT);
  return date && Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / MILLIS_IN_SECOND;
};
