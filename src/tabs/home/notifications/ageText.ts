import { formatDateFromUnix, MILLIS_IN_DAY, MILLIS_IN_MINUTE } from '@/core/time/time';
import { translate } from '@/i18n/translate';

const HOUR = 60 * MILLIS_IN_MINUTE;
const YEAR = 365.2425 * MILLIS_IN_DAY;

/** How long ago a notification came; later its date. */
export const ageText = (createdAt: number, now: number) => {
  const age = now - createdAt;
  const count = (unit: number) => Math.floor(age / unit);
  if (age < 2 * MILLIS_IN_MINUTE) {
    return translate('appNotification.Just Now');
  }
  if (age < HOUR) {
    return `${count(MILLIS_IN_MINUTE)} ${translate('appNotification.Minutes ago')}`;
  }
  if (age < 2 * HOUR) {
    return `${count(HOUR)} ${translate('appNotification.Hour ago')}`;
  }
  if (age < MILLIS_IN_DAY) {
    return `${count(HOUR)} ${translate('appNotification.Hours ago')}`;
  }
  if (age < 2 * MILLIS_IN_DAY) {
    return `${count(MILLIS_IN_DAY)} ${translate('appNotification.Day ago')}`;
  }
  if (age > YEAR) {
    return formatDateFromUnix(createdAt, 'DD MMM YYYY');
  }
  if (age > 5 * MILLIS_IN_DAY) {
    return formatDateFromUnix(createdAt, 'DD MMM');
  }
  return `${count(MILLIS_IN_DAY)} ${translate('appNotification.Days ago')}`;
};
