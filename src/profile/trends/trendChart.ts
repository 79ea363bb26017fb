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

/** Five days, from one end of the axis to the other. */
const dayLabels = (days: readonly number[]) => {
  const last = days.length - 1;
  return [1, 0.75, 0.5, 0.25, 0]
    .map((shareBeforeToday) => last - Math.round(shareBeforeToday * last))
    .map((at) => ({ at, text: formatDateFromUnix(days[at] ?? 0, 'DD\nMMM').toUpperCase() }));
};

/** The beginnings of about five months of a year. */
const monthLabels = (days: readonly number[]) => {
  const last = days.length - 1;
  const today = days[last] ?? 0;
  const months = [0, 0.25, 0.5, 0.75].map((share) => monthOf(days[Math.round(share * last)] ?? 0));
  if (!isFirstOfMonth(today)) {
    // The month after this one began almost a year ago, so its label is at the left end of the axis.
    months.push((monthOf(today) + 1) % 12);
  }
  return monthStarts(days)
    .filter((at) => months.includes(monthOf(days[at] ?? 0)))
    .map((at) => ({ at, text: formatDateFromUnix(days[at] ?? 0, '\nMMM') }));
};

const YEAR = 365;

/** The labels below the axis, each with the index of its day. */
export const axisLabels = (days: readonly number[]) =>
  days.length < YEAR ? dayLabels(days) : monthLabels(days);
