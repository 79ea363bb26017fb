import * as v from 'valibot';
import { anyRecord, flag, listOf, maybe, numeric, strictOptional } from '@/core/data/schemas';
import { perMetric } from '@/core/reference/metrics';

const RankEntry = v.object({
  playerID: numeric,
  /** 1 for the first place; 0 for a player with too few sessions to be ranked. */
  position: v.fallback(numeric, 0),
  displayName: maybe(v.string()),
  /** The text to show, in the player's units. */
  value: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
  unit: maybe(v.string()),
  isCurrentPlayer: flag,
  profileImage: maybe(v.string()),
  /** Positive when the player has moved up, negative when they have moved down. */
  delta: maybe(numeric),
  /** How many of the player's sessions count for this ranking. */
  sessionCount: maybe(numeric),
});
export type RankEntry = v.InferOutput<typeof RankEntry>;

/** One ranking for each metric. */
export const Rankings = v.object(perMetric(strictOptional(listOf(RankEntry))));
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
  /** Unix seconds in UTC, not in the player's local time. The same goes for `timestampNextRun`. */
  timestampLastRun: numeric,
  timestampNextRun: numeric,
  rankings: strictOptional(Rankings),
});
export type LeaderboardRecord = v.InferOutput<typeof LeaderboardRecord>;

export const LeaderboardFilters = v.object({
  /** One level for each filter, keyed by its values in lower case. The last level has a `leaderboardID`. */
  filterMap: anyRecord,
  /** The values that are listed first in every filter that has them. */
  topFilterNames: maybe(listOf(v.string())),
});
export type LeaderboardFilters = v.InferOutput<typeof LeaderboardFilters>;

/** `enabled`: whether other players see this player in leaderboards. */
export const PrivacyAnswer = v.object({ enabled: flag });
export type PrivacyAnswer = v.InferOutput<typeof PrivacyAnswer>;
