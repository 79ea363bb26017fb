import * as v from 'valibot';
import { listOf, maybe, numeric } from '@/core/data/readers';

export const MetricTotal = v.object({ metricName: v.string(), value: numeric, unit: maybe(v.string()) });
export type MetricTotal = v.InferOutput<typeof MetricTotal>;

const PlayerSession = v.object({ sessionID: numeric, subpositionID: maybe(numeric) });

/** What one player of the squad did on the day. */
export const PlayerSessionDetail = v.object({
  playerID: numeric,
  userID: maybe(numeric),
  displayName: v.fallback(v.string(), ''),
  avatarImageUrl: maybe(v.string()),
  sessions: v.fallback(listOf(PlayerSession), []),
  /** Empty for who has not synced. */
  metricTotals: v.fallback(listOf(MetricTotal), []),
});
export type PlayerSessionDetail = v.InferOutput<typeof PlayerSessionDetail>;

export const SquadDayAnswer = v.object({
  playerSessions: listOf(PlayerSessionDetail),
  bestMetricTotals: v.fallback(listOf(MetricTotal), []),
  avgMetrics: v.fallback(listOf(MetricTotal), []),
});
export type SquadDayAnswer = v.InferOutput<typeof SquadDayAnswer>;
