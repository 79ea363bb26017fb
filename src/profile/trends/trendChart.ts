import { getGameFormatIdBySessionTypeFilter, SessionTypeFilter } from '@/core/reference/gameFormats';
import type { MetricKey } from '@/core/reference/metrics';
import { MILLIS_IN_DAY } from '@/core/time/time';
import { formatDateFromUnix } from '@/i18n/format';
import type { TrendData, TrendSeries } from './TrendData';

export const seriesOf = (
  trendData: TrendData | undefined,
  filter: SessionTypeFilter,
): TrendSeries | undefined => {
  const gameFormatId = getGameFormatIdBySessionTypeFilter(filter);
  if (gameFormatId) {
    return trendData?.gameFormatsData?.[gameFormatId];
  }
  switch (filter) {
    case SessionTypeFilter.GAMES:
      return trendData?.gamesData;
    case SessionTypeFilter.TRAINING:
      return trendData?.trainingData;
    default:
      return trendData?.allSessionData;
  }
};

/** Day keys up to today, the oldest first. */
export const lastDays = (today: number, count: number) =>
  Array.from({ length: count }, (_, index) => today - (count - 1 - index) * MILLIS_IN_DAY);

const isoDate = (day: number) => new Date(day).toISOString().slice(0, 10);

/** Returns each day's figure, with the day's index as `at`. If a day has two records, the first counts. */
export const pointsOf = (series: TrendSeries | undefined, metric: MetricKey, days: readonly number[]) => {
  const sessions = series?.sessions ?? [];
  const records = new Map([...sessions].reverse().map((record) => [record.dayStartTime, record]));
  return days.flatMap((day, at) => {
    const value = records.get(isoDate(day))?.[metric];
    return value === undefined ? [] : [{ at, value }];
  });
};

const isFirstOfMonth = (day: number) => new Date(day).getUTCDate() === 1;
const monthOf = (day: number) => new Date(day).getUTCMonth();

/** The indices of the days on which a month begins. */
export const monthStarts = (days: readonly number[]) =>
  days.flatMap((day, index) => (isFirstOfMonth(day) ? [index] : []));

const QUARTERS = [0, 0.25, 0.5, 0.75, 1];
const YEAR = 365;

/** The labels below the axis: five days or, for a whole year, the beginnings of about five months. */
export const axisLabels = (days: readonly number[]) => {
  const last = days.length - 1;
  const indexes = QUARTERS.map((quarter) => Math.round(quarter * last));
  const dayAt = (index: number) => days[index] ?? 0;
  if (days.length < YEAR) {
    // Here the indexes count back from today, which is the last day.
    return indexes
      .map((daysAgo) => last - daysAgo)
      .reverse()
      .map((at) => ({ at, text: formatDateFromUnix(dayAt(at), 'DD\nMMM').toUpperCase() }));
  }
  const today = dayAt(last);
  const months = indexes.slice(0, -1).map((index) => monthOf(dayAt(index)));
  if (!isFirstOfMonth(today)) {
    // The month after this one began almost a year ago, so its label is at the left end of the axis.
    months.push((monthOf(today) + 1) % 12);
  }
  return monthStarts(days)
    .filter((at) => months.includes(monthOf(dayAt(at))))
    .map((at) => ({ at, text: formatDateFromUnix(dayAt(at), '\nMMM') }));
};
