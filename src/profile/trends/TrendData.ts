import * as v from 'valibot';
import { listOf, maybe, numeric, strictOptional } from '@/core/data/schemas';
import { perMetric } from '@/core/reference/metrics';

const TrendFigure = v.object({
  value: numeric,
  unit: maybe(v.string()),
  /** The change since the previous time frame. Missing if there is nothing to compare with. */
  percentageDifference: maybe(numeric),
});
export type TrendFigure = v.InferOutput<typeof TrendFigure>;

const TrendFigures = v.object({
  ...perMetric(maybe(TrendFigure)),
  /** Only in `averageData`, where it replaces `topSpeed`. */
  topSpeedAverage: maybe(TrendFigure),
});

/** The combined figures of all sessions on one day. */
const TrendDay = v.object({
  /** "YYYY-MM-DD". */
  dayStartTime: v.string(),
  ...perMetric(maybe(numeric)),
});

export const TrendSeries = v.object({
  sessions: strictOptional(listOf(TrendDay)),
  totalData: maybe(TrendFigures),
  averageData: maybe(TrendFigures),
  bestData: maybe(TrendFigures),
});
export type TrendSeries = v.InferOutput<typeof TrendSeries>;

/** A player's figures day by day, for each kind of session. */
export const TrendData = v.object({
  /** How many days the answer covers, up to the requested date. */
  dayFilter: maybe(numeric),
  allSessionData: strictOptional(TrendSeries),
  gamesData: strictOptional(TrendSeries),
  trainingData: strictOptional(TrendSeries),
  /** The figures in each game format. */
  gameFormatsData: strictOptional(
    v.object({
      1: strictOptional(TrendSeries),
      2: strictOptional(TrendSeries),
      3: strictOptional(TrendSeries),
    }),
  ),
});
export type TrendData = v.InferOutput<typeof TrendData>;
