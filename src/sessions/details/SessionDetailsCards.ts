import * as v from 'valibot';
import { listOf, maybe, numeric } from '@/core/data/readers';

export const SessionMetricCard = v.looseObject({
  /** A metric's key, or its key by the minute. */
  metricName: v.string(),
  value: numeric,
  unit: maybe(v.string()),
  personalBest: maybe(numeric),
  differencePersonalBest: maybe(numeric),
  average: maybe(numeric),
  differenceAverage: maybe(numeric),
  target: maybe(numeric),
  targetMinValue: maybe(numeric),
  targetMaxValue: maybe(numeric),
  differenceTarget: maybe(numeric),
});
export type SessionMetricCard = v.InferOutput<typeof SessionMetricCard>;

/** 100 percent fill a bar. */
export const SessionComparisonCard = v.looseObject({
  metricName: v.string(),
  value: numeric,
  unit: maybe(v.string()),
  youPercentage: maybe(numeric),
  /** The value to aim at. */
  community: maybe(numeric),
  communityPercentage: maybe(numeric),
  pro: maybe(numeric),
  proPercentage: maybe(numeric),
});
export type SessionComparisonCard = v.InferOutput<typeof SessionComparisonCard>;

export const SessionDetailsCards = v.pipe(
  v.looseObject({ metricCards: v.array(v.unknown()) }),
  v.transform((answer) => ({ ...answer, hasGaps: !v.is(v.array(SessionMetricCard), answer.metricCards) })),
  v.object({
    metricCards: listOf(SessionMetricCard),
    comparisonCards: v.nullish(listOf(SessionComparisonCard), []),
    /** With gaps, a metric without a card may have been measured all the same. */
    hasGaps: v.boolean(),
  }),
);
export type SessionDetailsCards = v.InferOutput<typeof SessionDetailsCards>;
