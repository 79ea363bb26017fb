import * as v from 'valibot';
import { listOf, maybe, numeric } from '@/core/data/schemas';

export const SessionMetricCard = v.looseObject({
  /** The key of a metric, or the key of its value per minute. */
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

/** The player's value, and the values it is compared with. Each is drawn as a bar that is full at 100 percent. */
export const SessionComparisonCard = v.looseObject({
  metricName: v.string(),
  value: numeric,
  unit: maybe(v.string()),
  youPercentage: maybe(numeric),
  /** The player's target value. */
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
    /** Whether some cards could not be read. A metric without a card may then still have values. */
    hasGaps: v.boolean(),
  }),
);
export type SessionDetailsCards = v.InferOutput<typeof SessionDetailsCards>;
