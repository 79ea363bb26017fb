import { getToday, MILLIS_IN_DAY, timestampToDayStart } from '@/core/time/time';
import { translate } from '@/i18n/translate';

/** The countdown starts this many days before a match. */
const MAX_COUNTDOWN_DAYS = 13;

interface CountdownOptions {
  /** Counts more than `MAX_COUNTDOWN_DAYS` days, too. */
  unlimited?: boolean;
}

/** The number of days until the next match: 0 on match day, undefined for a past day or without a match. */
export const calcDaysUntilMatch = (
  day: number,
  matchDays: readonly number[],
  { unlimited = false }: CountdownOptions = {},
) => {
  const from = timestampToDayStart(day);
  if (from < getToday()) {
    return undefined;
  }
  const [nearest] = matchDays
    .map((match) => (timestampToDayStart(match) - from) / MILLIS_IN_DAY)
    .filter((days) => days >= 0 && (unlimited || days <= MAX_COUNTDOWN_DAYS))
    .sort((a, b) => a - b);
  return nearest;
};

/**
 * "M-2" two days before the next match or, if none is planned, "M+1" on the day after the last one. Empty on match day
 * and for past days.
 */
export const calcMatchDayIndicator = (
  day: number,
  matchDays: readonly number[],
  previousMatchDay: number | null = null,
  options?: CountdownOptions,
) => {
  const from = timestampToDayStart(day);
  if (from < getToday()) {
    return '';
  }
  if (matchDays.length > 0) {
    const daysUntil = calcDaysUntilMatch(day, matchDays, options);
    return daysUntil ? `${translate('matchDayIndicator.M')}-${daysUntil}` : '';
  }
  const daysSince =
    previousMatchDay === null ? 0 : (from - timestampToDayStart(previousMatchDay)) / MILLIS_IN_DAY;
  return daysSince ? `${translate('matchDayIndicator.M')}+${daysSince}` : '';
};
