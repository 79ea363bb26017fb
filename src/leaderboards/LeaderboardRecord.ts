import * as v from 'valibot';
import { anyRecord, flag, listOf, maybe, numeric, whenTold } from '@/core/data/readers';
import { byMetric } from '@/core/reference/metrics';

const RankEntry = v.object({
  playerID: numeric,
  /** 1 for the first place, 0 for who has too few sessions to be ranked. */
  position: v.fallback(numeric, 0),
  displayName: maybe(v.string()),
  /** As it is to be shown. */
  value: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
  unit: maybe(v.string()),
  isCurrentPlayer: flag,
  profileImage: maybe(v.string()),
  /** Its sign tells whether the player rose or fell. */
  delta: maybe(numeric),
  /** Sessions that count here. */
  sessionCount: maybe(numeric),
});
export type RankEntry = v.InferOutput<typeof RankEntry>;

/** One ranking for each metric. */
export const Rankings = v.object(byMetric(whenTold(listOf(RankEntry))));
export type Rankings = v.InferOutput<typeof Rankings>;

const FilterDetails = v.object({
  sportName: maybe(v.string()),
  timeFrame: maybe(v.string()),
  aggregation: maybe(v.string()),
  countryName: maybe(v.string()),
  ageRange: maybe(v.string()),
  positionName: maybe(v.string()),
  genderName: maybe(v.string()),
});
export type FilterDetails = v.InferOutput<typeof FilterDetails>;

/** A leaderboard with the places around the player. */
export const LeaderboardRecord = v.object({
  leaderboardID: numeric,
  leaderboardName: maybe(v.string()),
  leaderboardCohortName: maybe(v.string()),
  /** "m" or "f". */
  filterGender: maybe(v.string()),
  /** "year", "quarter", "month", "week", "day" or "all". */
  timeRange: maybe(v.string()),
  /** "global", "regional", "personal" or "spatial". */
  type: maybe(v.string()),
  filterDetails: maybe(FilterDetails),
  /** True Unix seconds, as is the next. */
  timestampLastRun: numeric,
  timestampNextRun: numeric,
  rankings: whenTold(Rankings),
});
export type LeaderboardRecord = v.InferOutput<typeof LeaderboardRecord>;

export const LeaderboardFilters = v.object({
  /** One level for each filter, its values in lower case; at the end `leaderboardID`. */
  filterMap: anyRecord,
  /** Values that come first wherever they occur. */
  topFilterNames: maybe(listOf(v.string())),
});
export type LeaderboardFilters = v.InferOutput<typeof LeaderboardFilters>;

/** `enabled`: other players see this one. */
export const PrivacyAnswer = v.object({ enabled: flag });
export type PrivacyAnswer = v.InferOutput<typeof PrivacyAnswer>;
