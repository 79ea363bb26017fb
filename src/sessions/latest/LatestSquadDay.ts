import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/readers';

const text = maybe(v.string());

/** A squad's latest day, as the home screen is told of it. */
export const LatestSquadDay = v.object({
  squadId: numeric,
  /** That of the coach's filter where `isFilter` says so. */
  sessionId: maybe(numeric),
  isFilter: flag,
  /** 0 for a training, anything else for a game. */
  sessionType: maybe(numeric),
  title: text,
  /** Minutes, such as "90’". */
  duration: text,
  /** -1 in both: no score. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  minsPlayed: maybe(numeric),
  /** Milliseconds. */
  dayStartTime: numeric,
  playerCount: maybe(numeric),
  teamName: text,
  squadName: text,
  badgeUrl: text,
});
export type LatestSquadDay = v.InferOutput<typeof LatestSquadDay>;
