import * as v from 'valibot';
import { listOf, maybe, numeric, whenTold } from '@/core/data/readers';
import { byMetric } from '@/core/reference/metrics';

const TrendFigure = v.object({
  value: numeric,
  unit: maybe(v.string()),
  /** The change since the previous time frame. Missing if there is nothing to compare with. */
  percentageDifference: maybe(numeric),
});
export type TrendFigure = v.InferOutput<typeof TrendFigure>;

const TrendFigures = v.object({
  ...byMetric(maybe(TrendFigure)),
  /** Only in `averageData`, where it replaces `topSpeed`. */
  topSpeedAverage: maybe(TrendFigure),
});

/** All of a day's sessions together. */
const TrendDay = v.object({
  /** "YYYY-MM-DD". */
  dayStartTime: v.string(),
  ...byMetric(maybe(numeric)),
});

export const TrendSeries = v.object({
  sessions: whenTold(listOf(TrendDay)),
  totalData: maybe(TrendFigures),
  averageData: maybe(TrendFigures),
  bestData: maybe(TrendFigures),
});
export type TrendSeries = v.InferOutput<typeof TrendSeries>;

/** How a player's figures developed over some days, by kind of session. */
export const TrendData = v.object({
  /** How many days the answer covers, up to the requested date. */
  dayFilter: maybe(numeric),
  allSessionData: whenTold(TrendSeries),
  gamesData: whenTold(TrendSeries),
  trainingData: whenTold(TrendSeries),
  /** By game format. */
  gameFormatsData: whenTold(
    v.object({ 1: whenTold(TrendSeries), 2: whenTold(TrendSeries), 3: whenTold(TrendSeries) }),
  ),
});
export type TrendData = v.InferOutput<typeof TrendData>;
