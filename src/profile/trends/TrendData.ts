import * as v from 'valibot';
import { listOf, maybe, numeric } from '@/core/data/readers';

const TrendFigure = v.object({
  value: numeric,
  unit: maybe(v.string()),
  /** Against the time frame before; missing where there is nothing to compare with. */
  percentageDifference: maybe(numeric),
});
export type TrendFigure = v.InferOutput<typeof TrendFigure>;

const TrendFigures = v.object({
  distance: maybe(TrendFigure),
  topSpeed: maybe(TrendFigure),
  /** Only among averages, in the place of the plain key. */
  topSpeedAverage: maybe(TrendFigure),
  powerPlays: maybe(TrendFigure),
  sprintDistance: maybe(TrendFigure),
});

/** All of a day's sessions together. */
const TrendDay = v.object({
  /** "YYYY-MM-DD". */
  dayStartTime: v.string(),
  distance: maybe(numeric),
  topSpeed: maybe(numeric),
  powerPlays: maybe(numeric),
  sprintDistance: maybe(numeric),
});

export const TrendSeries = v.object({
  sessions: maybe(listOf(TrendDay)),
  totalData: maybe(TrendFigures),
  averageData: maybe(TrendFigures),
  bestData: maybe(TrendFigures),
});
export type TrendSeries = v.InferOutput<typeof TrendSeries>;

/** How a player's figures developed over some days, by kind of session. */
export const TrendData = v.object({
  /** Days up to the one that was asked for. */
  dayFilter: maybe(numeric),
  allSessionData: maybe(TrendSeries),
  gamesData: maybe(TrendSeries),
  trainingData: maybe(TrendSeries),
  /** By game format. */
  gameFormatsData: maybe(v.object({ 1: maybe(TrendSeries), 2: maybe(TrendSeries), 3: maybe(TrendSeries) })),
});
export type TrendData = v.InferOutput<typeof TrendData>;
