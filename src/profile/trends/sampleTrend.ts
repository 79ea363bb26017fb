import type { MetricKey } from '@/core/reference/metrics';
import type { TrendSeries } from './TrendData';

export const SAMPLE_DAYS = 30;
/** The last day of the sample. */
export const SAMPLE_TODAY = Date.UTC(2019, 7, 30);

/** The day of the month and the value of each session. */
const SESSIONS = [
  [1, 3.4],
  [4, 5.1],
  [8, 4.2],
  [11, 6.3],
  [15, 5.6],
  [18, 7.2],
  [22, 4.8],
  [25, 6.9],
  [28, 5.9],
  [30, 7.8],
] as const;

/** A sample month for players without a pod. */
export const sampleSeries = (metric: MetricKey): TrendSeries => ({
  sessions: SESSIONS.map(([day, value]) => ({
    dayStartTime: `2019-08-${String(day).padStart(2, '0')}`,
    [metric]: value,
  })),
});
