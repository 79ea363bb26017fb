import * as v from 'valibot';
import { listOf, listOrEmpty, maybe, numeric } from '@/core/data/schemas';

/** Returns NaN for an unreadable number. A schema would be too slow for lists of tens of thousands of numbers. */
const parseNumber = (value: unknown) => {
  const isText = typeof value === 'string' && value.trim() !== '';
  return typeof value === 'number' || isText ? Number(value) : Number.NaN;
};

/** Replaces a damaged number with 0 instead of removing it, since that would move the numbers after it. */
const numbers = v.pipe(
  v.custom<unknown[]>(Array.isArray),
  v.transform((values) =>
    values.map((value) => {
      const number = parseNumber(value);
      return Number.isFinite(number) ? number : 0;
    }),
  ),
);

export const FiveMinuteSeries = v.object({ metric: v.string(), data: numbers });
export type FiveMinuteSeries = v.InferOutput<typeof FiveMinuteSeries>;

export const SessionFiveMinutes = v.pipe(
  v.array(v.unknown()),
  v.transform((series) => ({ series, hasGaps: !v.is(v.array(FiveMinuteSeries), series) })),
  // If some series could not be read (`hasGaps`), a metric without a series may still have values.
  v.object({ series: listOf(FiveMinuteSeries), hasGaps: v.boolean() }),
);
export type SessionFiveMinutes = v.InferOutput<typeof SessionFiveMinutes>;

/** A point's index along the pitch, its index across the pitch, and its heat. */
export type HeatPoint = [number, number, number];

const isHeatPoint = (point: unknown): point is HeatPoint =>
  Array.isArray(point) && Number.isFinite(point[0]) && Number.isFinite(point[1]) && Number.isFinite(point[2]);

const parseHeatPoint = (point: unknown): HeatPoint[] => {
  const members: unknown[] = Array.isArray(point) ? point : [];
  const heatPoint: HeatPoint = [parseNumber(members[0]), parseNumber(members[1]), parseNumber(members[2])];
  return heatPoint.every(Number.isFinite) ? [heatPoint] : [];
};

const HeatPoints = v.pipe(
  v.custom<unknown[]>(Array.isArray),
  v.rawTransform(({ dataset: { value: points }, addIssue, NEVER }): HeatPoint[] => {
    const kept = points.every(isHeatPoint) ? points : points.flatMap(parseHeatPoint);
    if (kept.length === 0 && points.length > 0) {
      addIssue({ expected: 'readable point' });
      return NEVER;
    }
    // The store skips a list that is already frozen. Otherwise it would freeze every single point, which is slow.
    Object.freeze(kept);
    return kept;
  }),
);

export const HeatmapSplit = v.looseObject({
  activityType: maybe(v.string()),
  heatmap: maybe(v.looseObject({ data: HeatPoints })),
  /** The percentage of time that the player spent in each band of the pitch, from the bottom up. */
  zonal: maybe(numbers),
});
export type HeatmapSplit = v.InferOutput<typeof HeatmapSplit>;

/** Data for the halves of a match, for the whole session, or for both. */
const bySplit = <const Split extends v.GenericSchema>(split: Split) =>
  v.object({ firstHalf: maybe(split), secondHalf: maybe(split), all: maybe(split) });

export const SessionHeatmapData = bySplit(HeatmapSplit);
export type SessionHeatmapData = v.InferOutput<typeof SessionHeatmapData>;

/** The player's figures by name. Names that end in "PB" or "Average" belong to their best and average values. */
export const SplitActivityStats = bySplit(v.record(v.string(), v.unknown()));
export type SplitActivityStats = v.InferOutput<typeof SplitActivityStats>;

const Place = v.object({ x: numeric, y: numeric });

export const PowerPlay = v.looseObject({
  /** In metres: `x` along the pitch and `y` across it. */
  start: Place,
  end: Place,
  /** Metres a second. */
  speed: numeric,
});
export type PowerPlay = v.InferOutput<typeof PowerPlay>;

export const PitchSize = v.looseObject({ width: numeric, length: numeric });
export type PitchSize = v.InferOutput<typeof PitchSize>;

export const SplitPowerPlays = v.object({
  activityType: v.string(),
  powerPlays: v.nullish(listOf(PowerPlay), []),
});
export type SplitPowerPlays = v.InferOutput<typeof SplitPowerPlays>;

export const SessionPowerPlays = v.object({
  powerPlaysData: v.nullish(listOf(SplitPowerPlays), []),
  pitch: maybe(PitchSize),
});
export type SessionPowerPlays = v.InferOutput<typeof SessionPowerPlays>;

/** The place where the player was fastest. `x` and `y` go from 0 to 1, whatever the size of the pitch. */
export const TopSpeedPoint = v.looseObject({
  x: numeric,
  y: numeric,
  /** Metres a second. */
  topSpeed: numeric,
  /** The places on the way there, the latest first. They also go from 0 to 1. */
  topSpeedBuildUpData: listOrEmpty(v.tuple([numeric, numeric])),
});
export type TopSpeedPoint = v.InferOutput<typeof TopSpeedPoint>;

const SplitPosition = v.object({ activityType: v.string(), topSpeedPoint: maybe(TopSpeedPoint) });

export const SessionPositionalSplits = v.object({ positionalData: v.nullish(listOf(SplitPosition), []) });
export type SessionPositionalSplits = v.InferOutput<typeof SessionPositionalSplits>;

export const ProComparison = v.looseObject({
  /** 1 if the player liked the comparison, 0 if they disliked it, and undefined if they have not rated it. */
  liked: maybe(numeric),
  playerHeatMapData: maybe(HeatPoints),
  proHeatMapData: maybe(HeatPoints),
  proFirstName: maybe(v.string()),
  proSurname: maybe(v.string()),
  proDisplayName: maybe(v.string()),
  body: maybe(v.string()),
});
export type ProComparison = v.InferOutput<typeof ProComparison>;
