import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/schemas';
import { momentOf } from '@/core/time/time';
import type { SessionRecord } from '@/sessions/details/SessionRecord';
import { subPositions } from '../../data/positions';
import { DAY_MS, dayStartOf, MINUTE_MS } from '../clock';
import type { PlannedSession } from '../Plan';
import { endOf, figuresOfSession, type Part, type Session, type SetUp } from '../Session';
import { NO_PITCH } from '../season';

/** For a player of average weight. */
const CALORIES_PER_METRE = 0.066;

const secondsOf = (ms: number | undefined) => ms && ms / 1000;

const minutesLeft = ({ startedAt, minutes }: Session, part: Part | undefined) =>
  part && (part.minutes ?? Math.floor(minutes - (part.startedAt - startedAt) / MINUTE_MS));

const timesOf = (session: Session) => {
  const [first, second] = session.setUp.parts;
  return session.setUp.isMatch
    ? {
        firstHalfStartTime: secondsOf(first?.startedAt),
        firstHalfDuration: minutesLeft(session, first),
        secondHalfStartTime: secondsOf(second?.startedAt),
        secondHalfDuration: minutesLeft(session, second),
      }
    : {
        trainingStartTime: secondsOf(first?.startedAt),
        trainingDuration: minutesLeft(session, first),
      };
};

/**
 * A session as the app reads it. Times are wall-clock times in seconds, but `startTime` is the true moment, and the two
 * timestamps are in milliseconds. Durations are in minutes. `planned` is the player's plan for that day.
 */
export const recordOf = (session: Session, planned?: PlannedSession): SessionRecord => {
  const { sessionId, startedAt, setUp } = session;
  const { distance, topSpeed, powerPlays, sprintDistance } = figuresOfSession(session);
  return {
    sessionId,
    startTime: momentOf(startedAt) / 1000,
    sessionTimestampStart: startedAt,
    sessionTimestampEnd: endOf(session),
    sessionType: setUp.isMatch ? 1 : 0,
    title: setUp.title,
    isBenchmark: setUp.isBenchmark,
    isWatchSession: false,
    sportID: setUp.sportId,
    positionID: setUp.positionId,
    subPositionId: setUp.subPositionId,
    positionText: subPositions.find(({ subPositionId }) => subPositionId === setUp.subPositionId)
      ?.subPosition,
    gameFormatId: setUp.isMatch ? setUp.gameFormatId : undefined,
    opponentName: setUp.opponentName,
    ourGoals: setUp.ourGoals,
    theirGoals: setUp.theirGoals,
    ...timesOf(session),
    isUsingGameActivity: setUp.isMatchDataOnly,
    pitchId: setUp.pitchId === NO_PITCH ? undefined : setUp.pitchId,
    isDirectionPlayUp: setUp.isFirstHalfUp ? 1 : 0,
    // The session's details show an arrow down where this flag is true.
    firstHalfIsDirectionUp: !setUp.isFirstHalfUp,
    secondHalfIsDirectionUp: setUp.isFirstHalfUp,
    plannedSession: planned && {
      sessionType: planned.isMatch ? 1 : 0,
      gameFormatId: planned.details?.gameFormatId,
      opponentName: planned.details?.opponentName,
    },
    caloriesBurned: Math.round(distance * CALORIES_PER_METRE),
    sessionDistanceM: Math.round(distance),
    sessionTopSpeedMS: Number(topSpeed.toFixed(2)),
    sessionPowerPlays: powerPlays,
    sessionSprintDistanceM: Math.round(sprintDistance),
  };
};

/** What the app saves. Unlike in the record, all times are milliseconds. */
const SetUpRequest = v.object({
  sessionType: numeric,
  pitchId: maybe(numeric),
  isDirectionPlayUp: maybe(v.union([v.boolean(), numeric])),
  sportID: maybe(numeric),
  positionID: maybe(numeric),
  subPositionId: maybe(numeric),
  isBenchmark: flag,
  title: maybe(v.string()),
  gameFormatId: maybe(numeric),
  opponentName: maybe(v.string()),
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  firstHalfStartTime: maybe(numeric),
  firstHalfDuration: maybe(numeric),
  secondHalfStartTime: maybe(numeric),
  secondHalfDuration: maybe(numeric),
  isUsingGameActivity: flag,
  trainingStartTime: maybe(numeric),
  trainingDuration: maybe(numeric),
});
type SetUpRequest = v.InferOutput<typeof SetUpRequest>;

const MATCH = 1;

const partOf = (startedAt: number | undefined, length: number | undefined): Part[] =>
  startedAt === undefined
    ? []
    : [{ startedAt, minutes: length === undefined ? null : Math.round(length / MINUTE_MS) }];

const partsIn = (details: SetUpRequest) =>
  details.sessionType === MATCH
    ? [
        ...partOf(details.firstHalfStartTime, details.firstHalfDuration),
        ...partOf(details.secondHalfStartTime, details.secondHalfDuration),
      ]
    : partOf(details.trainingStartTime, details.trainingDuration);

/** A training has no opponent. Goals that were not entered are negative. */
const opponentIn = (details: SetUpRequest) => {
  const { opponentName = '', ourGoals = -1, theirGoals = -1 } = details.sessionType === MATCH ? details : {};
  return { opponentName, ourGoals, theirGoals };
};

/** Null if the type or the times are missing, or if a time is not on the session's day or the next. */
export const setUpFrom = (request: unknown, { startedAt, setUp }: Session): SetUp | null => {
  const { output: details, success } = v.safeParse(SetUpRequest, request);
  if (!success) {
    return null;
  }
  const parts = partsIn(details);
  const day = dayStartOf(startedAt);
  // A session may last beyond midnight.
  const isOfSession = parts.every((part) => part.startedAt >= day && part.startedAt < day + 2 * DAY_MS);
  if (!isOfSession || parts.length === 0) {
    return null;
  }
  return {
    isMatch: details.sessionType === MATCH,
    isBenchmark: details.isBenchmark,
    title: details.title ?? setUp.title,
    sportId: details.sportID ?? setUp.sportId,
    positionId: details.positionID ?? setUp.positionId,
    subPositionId: details.subPositionId ?? setUp.subPositionId,
    parts,
    isMatchDataOnly: details.isUsingGameActivity,
    gameFormatId: details.gameFormatId ?? setUp.gameFormatId,
    ...opponentIn(details),
    pitchId: details.pitchId ?? setUp.pitchId,
    isFirstHalfUp:
      details.isDirectionPlayUp === undefined ? setUp.isFirstHalfUp : Number(details.isDirectionPlayUp) === 1,
  };
};
