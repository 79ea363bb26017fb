import * as v from 'valibot';
import { listOrEmpty, maybe, numeric, strictOptional } from '@/core/data/schemas';
import { LatestSquadDay } from './LatestSquadDay';

export const LatestSessionMetric = v.looseObject({
  key: maybe(v.string()),
  name: maybe(v.string()),
  value: maybe(v.union([v.number(), v.string()])),
  unit: maybe(v.string()),
});
export type LatestSessionMetric = v.InferOutput<typeof LatestSessionMetric>;

export const LatestSession = v.looseObject({
  sessionId: numeric,
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  startTime: numeric,
  /** 0 for a training, anything else for a game. */
  sessionType: maybe(numeric),
  title: maybe(v.string()),
  duration: maybe(v.union([v.number(), v.string()])),
  /** `ourGoals` and `theirGoals` are both -1 if no score was entered. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  metrics: listOrEmpty(LatestSessionMetric),
});
export type LatestSession = v.InferOutput<typeof LatestSession>;

/** The server may send an empty record when there is no session. */
const NoSession = v.pipe(
  v.object({ sessionId: v.optional(v.null()) }),
  v.transform(() => undefined),
);

export const LatestSessionInfo = v.looseObject({
  /** Undefined if the user has no session. */
  latestSession: strictOptional(v.union([LatestSession, NoSession])),
  /** False only if the server clearly says so, since the app then treats the player as a new user. */
  hasUserAnySessions: v.optional(
    v.pipe(
      v.unknown(),
      v.transform((value) => value !== false && value !== 0 && value !== '0'),
    ),
    true,
  ),
  squadDayCards: listOrEmpty(LatestSquadDay),
});
export type LatestSessionInfo = v.InferOutput<typeof LatestSessionInfo>;
