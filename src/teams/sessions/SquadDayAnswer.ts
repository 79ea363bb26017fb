import * as v from 'valibot';
import { listOf, listOrEmpty, maybe, numeric } from '@/core/data/schemas';

export const MetricTotal = v.object({ metricName: v.string(), value: numeric, unit: maybe(v.string()) });
export type MetricTotal = v.InferOutput<typeof MetricTotal>;

const PlayerSession = v.object({ sessionID: numeric, subpositionID: maybe(numeric) });

/** What one player of the squad did on the day. */
export const PlayerSessionDetail = v.object({
  playerID: numeric,
  userID: maybe(numeric),
  displayName: v.fallback(v.string(), ''),
  avatarImageUrl: maybe(v.string()),
  sessions: listOrEmpty(PlayerSession),
  /** Empty for a player who has not synced, undefined when the totals could not be read. */
  metricTotals: maybe(listOf(MetricTotal)),
});
export type PlayerSessionDetail = v.InferOutput<typeof PlayerSessionDetail>;

export const SquadDayAnswer = v.object({
  playerSessions: listOf(PlayerSessionDetail),
  bestMetricTotals: listOrEmpty(MetricTotal),
  avgMetrics: listOrEmpty(MetricTotal),
});
export type SquadDayAnswer = v.InferOutput<typeof SquadDayAnswer>;
