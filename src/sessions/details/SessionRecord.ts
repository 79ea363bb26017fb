import * as v from 'valibot';
import { enteredNumber, flag, maybe, numeric, yesOrNo } from '@/core/data/schemas';
import { timestampToMillis } from '@/core/time/time';

/** A direction of play: 1 for up, 0 for down. */
export const direction = v.pipe(yesOrNo, v.transform(Number));

/** One session as the server stores it. Times are wall-clock times, stored as if they were UTC. */
export const SessionRecord = v.looseObject({
  sessionId: numeric,
  /** Unix seconds. Unlike the other times, this one may be the real UTC time instead of a wall-clock time. */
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
  /** `ourGoals` and `theirGoals` are negative if no score was entered. */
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
  /** The direction of play in the first half. Defaults to up. */
  isDirectionPlayUp: maybe(direction),
  /** Despite the name, true means that the team played down the pitch on the maps. */
  firstHalfIsDirectionUp: maybe(flag),
  secondHalfIsDirectionUp: maybe(flag),
  /** The planned session that the server has matched with this session. */
  plannedSession: maybe(
    v.looseObject({
      sessionType: maybe(numeric),
      gameFormatId: enteredNumber,
      opponentName: maybe(v.string()),
    }),
  ),
  caloriesBurned: maybe(numeric),
  /** The distance is in metres and the speed in metres a second, whatever units the user has chosen. */
  sessionDistanceM: maybe(numeric),
  sessionTopSpeedMS: maybe(numeric),
  sessionPowerPlays: maybe(numeric),
  sessionSprintDistanceM: maybe(numeric),
});
export type SessionRecord = v.InferOutput<typeof SessionRecord>;

/** The start of the session in milliseconds, as a wall-clock time stored as if it were UTC. */
export const startOf = ({ sessionTimestampStart, startTime }: SessionRecord) =>
  sessionTimestampStart ?? timestampToMillis(startTime);
