import { MILLIS_IN_DAY, MILLIS_IN_MINUTE, wallClockOf } from '@/core/time/time';
import { formatDateFromUnix } from '@/i18n/format';
import { translate } from '@/i18n/translate';

const HOUR = 60 * MILLIS_IN_MINUTE;
const YEAR = 365.2425 * MILLIS_IN_DAY;

/** How long ago a notification came; after five days, its date. */
export const ageText = (createdAt: number, now: number) => {
  const age = now - createdAt;
  const count = (unit: number) => Math.floor(age / unit);
  if (age < 2 * MILLIS_IN_MINUTE) {
    return translate('appNotification.Just Now');
  }
  if (age < HOUR) {
    return translate('appNotification.Minutes ago', [count(MILLIS_IN_MINUTE)]);
  }
  if (age < 2 * HOUR) {
    return translate('appNotification.Hour ago', [count(HOUR)]);
  }
  if (age < MILLIS_IN_DAY) {
    return translate('appNotification.Hours ago', [count(HOUR)]);
  }
  if (age < 2 * MILLIS_IN_DAY) {
    return translate('appNotification.Day ago', [count(MILLIS_IN_DAY)]);
  }
  if (age <= 5 * MILLIS_IN_DAY) {
    return translate('appNotification.Days ago', [count(MILLIS_IN_DAY)]);
  }
  return formatDateFromUnix(wallClockOf(createdAt), age > YEAR ? 'DD MMM YYYY' : 'DD MMM');
};
