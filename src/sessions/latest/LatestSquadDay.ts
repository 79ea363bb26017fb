import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/schemas';

const text = maybe(v.string());

/** A squad's latest day, as the server sends it for the home screen. */
export const LatestSquadDay = v.object({
  squadId: numeric,
  /** The id of the session or, if `isFilter` is true, of the coach's filter. */
  sessionId: maybe(numeric),
  isFilter: flag,
  /** 0 for a training, anything else for a game. */
  sessionType: maybe(numeric),
  title: text,
  /** The number of minutes, such as "90’". */
  duration: text,
  /** `ourGoals` and `theirGoals` are both -1 if no score was entered. */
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
