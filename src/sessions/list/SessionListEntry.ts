import * as v from 'valibot';
import { answerWithLists, flag, listOf, listOrEmpty, maybe, numeric } from '@/core/data/schemas';

export const SessionListMetric = v.object({
  metricName: v.string(),
  displayName: v.string(),
  value: numeric,
  unit: v.optional(v.fallback(v.string(), ''), ''),
});
export type SessionListMetric = v.InferOutput<typeof SessionListMetric>;

/** One entry of the list of all sessions. */
export const SessionListEntry = v.object({
  sessionId: numeric,
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  timestampStart: numeric,
  hasBeenSetup: flag,
  sessionType: maybe(numeric),
  gameFormatId: maybe(numeric),
  sportID: maybe(numeric),
  title: maybe(v.string()),
  /** `ourGoals` and `theirGoals` are negative if no score was entered. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  minsPlayed: maybe(numeric),
  metrics: listOrEmpty(SessionListMetric),
});
export type SessionListEntry = v.InferOutput<typeof SessionListEntry>;

export const SessionCards = v.pipe(
  answerWithLists('sessionCards'),
  v.object({ sessionCards: v.nullish(listOf(SessionListEntry), []) }),
);
export type SessionCards = v.InferOutput<typeof SessionCards>;

/** A sport in which the user has a session. */
export const SessionSport = v.object({ userSessionSportsID: numeric });
export type SessionSport = v.InferOutput<typeof SessionSport>;
