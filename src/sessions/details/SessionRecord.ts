import * as v from 'valibot';
import { enteredNumber, flag, maybe, numeric, requiredFlag } from '@/core/data/readers';
import { timestampToMillis } from '@/core/time/time';

export const direction = v.pipe(requiredFlag, v.transform(Number));

/** One session as the server stores it. Times are wall-clock times carried as UTC. */
export const SessionRecord = v.looseObject({
  sessionId: numeric,
  /** Unix seconds. Unlike the other times, this one may be the true moment instead of the clock's time. */
  startTime: numeric,
  /** Milliseconds. */
  sessionTimestampStart: maybe(numeric),
  /** Milliseconds. */
  sessionTimestampEnd: maybe(numeric),
  sessionType: maybe(numeric),
  title: maybe(v.string()),
  isBenchmark: flag,
  isWatchSession: flag,
  sportID: enteredNumber,
  positionID: maybe(numeric),
  subPositionId: enteredNumber,
  positionText: maybe(v.string()),
  gameFormatId: enteredNumber,
  opponentName: maybe(v.string()),
  /** Negative when no score was entered, and so is `theirGoals`. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  /** Unix seconds. */
  firstHalfStartTime: enteredNumber,
  secondHalfStartTime: enteredNumber,
  /** Minutes. */
  firstHalfDuration: maybe(numeric),
  secondHalfDuration: maybe(numeric),
  isUsingGameActivity: flag,
  /** Unix seconds. */
  trainingStartTime: enteredNumber,
  /** Minutes. */
  trainingDuration: maybe(numeric),
  pitchId: enteredNumber,
  /** The direction of play in the first half: 1 for up, 0 for down. Counts as up when it is missing. */
  isDirectionPlayUp: maybe(direction),
  /** Despite the name, true means that the half was played down the pitch as the maps show it. */
  firstHalfIsDirectionUp: maybe(flag),
  secondHalfIsDirectionUp: maybe(flag),
  /** The planned session that this one was matched to. */
  plannedSession: maybe(
    v.looseObject({
      sessionType: maybe(numeric),
      gameFormatId: enteredNumber,
      opponentName: maybe(v.string()),
    }),
  ),
  caloriesBurned: maybe(numeric),
  /** Metres and metres a second, whatever units the user has chosen. */
  sessionDistanceM: maybe(numeric),
  sessionTopSpeedMS: maybe(numeric),
  sessionPowerPlays: maybe(numeric),
  sessionSprintDistanceM: maybe(numeric),
});
export type SessionRecord = v.InferOutput<typeof SessionRecord>;

/** When the session began, by the player's clock: in milliseconds, carried as UTC. */
export const startOf = ({ sessionTimestampStart, startTime }: SessionRecord) =>
  sessionTimestampStart ?? timestampToMillis(startTime);
