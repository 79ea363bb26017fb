import * as v from 'valibot';
import { answerWithLists, enteredNumber, flag, listOf, maybe, numeric } from '@/core/data/schemas';
import { timestampToDayStart } from '@/core/time/time';
import { AdviceCard } from './AdviceCard';
import { CalendarWorkout } from './CalendarWorkout';
import { timestamp } from './SessionDay';
import { isGame, SessionTypes } from './SessionTypes';

const text = maybe(v.string());

const Metric = v.object({
  name: v.string(),
  /** The server has already rounded the value. */
  value: v.union([v.string(), v.number()]),
  unit: text,
});

/** The server leaves out `value` if no player of the squad has one. The value then counts as 0. */
const SquadMetric = v.object({ ...Metric.entries, value: v.nullish(Metric.entries.value, 0) });

/**
 * A metric's value on an arc. `targetPercentage` is the position of the value on the arc, and the other two
 * percentages are the ends of its target range.
 */
const InsightsMetric = v.object({
  metricName: text,
  value: maybe(v.union([v.string(), v.number()])),
  unit: text,
  targetPercentage: maybe(numeric),
  targetMinPercentage: maybe(numeric),
  targetMaxPercentage: maybe(numeric),
});
export type InsightsMetric = v.InferOutput<typeof InsightsMetric>;

/** The server's rating of a session's load or intensity. */
const LoadRating = v.object({
  /** "LOW", "OPTIMAL" or "HIGH". */
  performance: text,
  trevaniMessage: text,
});
export type LoadRating = v.InferOutput<typeof LoadRating>;

/** An uploaded session of the user. */
export const DaySessionCard = v.looseObject({
  sessionId: numeric,
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  startTime: numeric,
  sessionType: maybe(numeric),
  title: text,
  /** Whether the player has entered the session's type and details. */
  hasBeenSetUp: flag,
  isBenchmark: flag,
  sportID: maybe(numeric),
  subPositionId: maybe(numeric),
  gameFormatId: maybe(numeric),
  /** The number of minutes, such as "90’". */
  duration: text,
  /** `ourGoals` and `theirGoals` are both -1 if no score was entered. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  metrics: maybe(listOf(Metric)),
  insightsData: maybe(v.object({ metrics: maybe(listOf(InsightsMetric)) })),
  adviceCards: maybe(listOf(AdviceCard)),
  intensity: maybe(LoadRating),
  volume: maybe(LoadRating),
  uploadedInTime: flag,
  /** Whether the player can compare this session with that of a similar professional. */
  hasProMatch: flag,
});
export type DaySessionCard = v.InferOutput<typeof DaySessionCard>;

/** A match has a single target value, a training a range. */
const Target = v.object({
  metricName: v.string(),
  unit: text,
  target: maybe(numeric),
  targetMinValue: maybe(numeric),
  targetMaxValue: maybe(numeric),
});
export type Target = v.InferOutput<typeof Target>;

/** A training or match that the user has planned. */
export const PlannedSession = v.looseObject({
  plannedSessionId: numeric,
  time: timestamp,
  sessionType: numeric,
  /** Undefined if the server sends 0, which stands for no entry. */
  kickOffTime: maybe(v.pipe(timestamp, v.minValue(1))),
  opponentName: text,
  gameFormatId: enteredNumber,
  gameDetailsAdded: flag,
  targets: maybe(listOf(Target)),
  squadId: maybe(numeric),
});
export type PlannedSession = v.InferOutput<typeof PlannedSession>;

/**
 * A squad's day. If the coach has saved a part of the day as a session (a filter), the card covers only those
 * hours.
 */
export const SquadDayCard = v.looseObject({
  squadId: numeric,
  squadName: text,
  teamName: text,
  badgeUrl: text,
  /** The coach's user id. */
  coachId: maybe(numeric),
  playerCount: maybe(numeric),
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  startTime: numeric,
  /** 0 for a training, 1 for a match, and 2 for both on the same day. */
  sessionType: maybe(numeric),
  title: text,
  hasBeenSetUp: flag,
  duration: text,
  opponentName: text,
  /** `ourGoals` and `theirGoals` are both -1 if no score was entered. */
  ourGoals: maybe(numeric),
  theirGoals: maybe(numeric),
  metrics: maybe(listOf(SquadMetric)),
  coachSessionFilterId: maybe(numeric),
  filterTimestampStart: maybe(timestamp),
  filterTimestampEnd: maybe(timestamp),
});
export type SquadDayCard = v.InferOutput<typeof SquadDayCard>;

/** A session that a coach has planned for a squad. */
export const SquadPlannedSession = v.looseObject({
  plannedSessionId: numeric,
  squadId: maybe(numeric),
  squadName: text,
  teamName: text,
  badgeUrl: text,
  /** The user whose calendar this is. `squadOwnerUserId` is the coach who has planned the session. */
  userID: maybe(numeric),
  squadOwnerUserId: maybe(numeric),
  time: timestamp,
  sessionType: numeric,
});
export type SquadPlannedSession = v.InferOutput<typeof SquadPlannedSession>;

/** Everything that the calendar shows on one day. */
export interface DayCardBundle {
  cards: DaySessionCard[];
  plannedSessions: PlannedSession[];
  squadDayCards: SquadDayCard[];
  squadPlannedSessions: SquadPlannedSession[];
  trainingPlanWorkouts: CalendarWorkout[];
}

/**
 * Sessions without details have no type yet. The latest of them are shown as matches, one for each planned match.
 */
const showAsMatches = (bundle: DayCardBundle): DayCardBundle => {
  const { cards, squadDayCards, plannedSessions, squadPlannedSessions } = bundle;
  const plannedMatches = [...plannedSessions, ...squadPlannedSessions].filter(isGame).length;
  const matches = new Set<object>(
    [...[...cards].reverse(), ...[...squadDayCards].reverse()]
      .filter(({ hasBeenSetUp }) => !hasBeenSetUp)
      .slice(0, plannedMatches),
  );
  const asMatch = <Card extends DaySessionCard | SquadDayCard>(card: Card): Card =>
    matches.has(card) ? { ...card, sessionType: SessionTypes.game, title: undefined } : card;
  return { ...bundle, cards: cards.map(asMatch), squadDayCards: squadDayCards.map(asMatch) };
};

/** A missing list counts as empty. If a list is there but can't be read, the whole day fails to load. */
const answerMembers = {
  cards: v.nullish(listOf(DaySessionCard), []),
  plannedSessions: v.nullish(listOf(PlannedSession), []),
  squadCards: v.nullish(listOf(SquadDayCard), []),
  squadSessions: v.nullish(listOf(SquadPlannedSession), []),
  trainingPlanWorkouts: v.nullish(listOf(CalendarWorkout), []),
};
const DayCardsAnswer = v.pipe(answerWithLists(...Object.keys(answerMembers)), v.object(answerMembers));

const bundleFrom = (answer: v.InferOutput<typeof DayCardsAnswer>): DayCardBundle =>
  showAsMatches({
    cards: answer.cards,
    plannedSessions: answer.plannedSessions,
    squadDayCards: answer.squadCards,
    squadPlannedSessions: answer.squadSessions,
    trainingPlanWorkouts: answer.trainingPlanWorkouts,
  });

/** One day in the answer to a request for several days. */
export const DayCardsOfDate = v.pipe(
  v.object({ ...answerMembers, dayTimestamp: timestamp }),
  v.transform(({ dayTimestamp, ...answer }) => ({
    dayStart: timestampToDayStart(dayTimestamp),
    bundle: bundleFrom(answer),
  })),
);
export type DayCardsOfDate = v.InferOutput<typeof DayCardsOfDate>;

/** The schema for the answer to a request for one day. The answer itself doesn't say which day it is. */
export const dayCardsOf = (dayStart: number) =>
  v.pipe(
    DayCardsAnswer,
    v.transform((answer): DayCardsOfDate => ({ dayStart, bundle: bundleFrom(answer) })),
  );

/**
 * The planned matches and trainings from a day on, the earliest first. If one of them can't be read, the whole
 * answer fails, since that one may be the next.
 */
export const NextMatchDays = v.pipe(
  answerWithLists('game', 'training'),
  v.object({
    game: v.nullish(v.array(PlannedSession), []),
    training: v.nullish(v.array(PlannedSession), []),
  }),
);
export type NextMatchDays = v.InferOutput<typeof NextMatchDays>;
