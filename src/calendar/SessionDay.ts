import * as v from 'valibot';
import { answerWith, listOf, maybe, numeric } from '@/core/data/readers';
import { timestampToMillis } from '@/core/time/time';
import type { Squads } from './squadsOfDay';

/** "-2:3,415:1": a squad and a kind each. */
const SQUAD_WITH_TYPE = /(?:^|,) *(-?\d+):(\d+)(?=,|$)/g;

const readSquads = (text: string): Squads => {
  const squads: Squads = {};
  for (const [, squad, type] of text.matchAll(SQUAD_WITH_TYPE)) {
    const squadId = Number(squad);
    squads[squadId] = [...(squads[squadId] ?? []), Number(type)];
  }
  return squads;
};

/** Read from Unix seconds. */
export const timestamp = v.pipe(numeric, v.transform(timestampToMillis));

/** A day with something on it. */
export const SessionDay = v.pipe(
  v.object({
    dayStart: timestamp,
    uploadedSessionTypes: maybe(v.string()),
    squadIdsWithTypes: maybe(v.string()),
  }),
  v.transform(({ dayStart, uploadedSessionTypes = '', squadIdsWithTypes = '' }) => ({
    /** The day's key. */
    dayStart,
    /** Not empty when sessions of that day are on the server. */
    uploadedSessionTypes,
    squads: readSquads(squadIdsWithTypes),
  })),
);

/** The state of a sync that brings a session of this day. */
interface SyncMarks {
  isSyncing?: boolean;
  /** The session has arrived: the day shows a tick. */
  isSyncComplete?: boolean;
  /** The tick has been shown, or there is none to show. */
  isAnimationComplete?: boolean;
}

export type SessionDay = v.InferOutput<typeof SessionDay> & SyncMarks;

/** A day of which nothing is lost when the plan is sent back. A session that was not set up yet may have no kind. */
const WholeDay = v.object({
  dayStart: timestamp,
  squadIdsWithTypes: v.nullish(v.pipe(v.string(), v.regex(/^(?:[ ,]|-?\d+(?::(?:-?\d+|null)?)?(?=,|$))*$/))),
});

const SessionDays = v.pipe(
  v.array(v.unknown()),
  v.transform((days) => ({ sessionDays: days, hasGaps: !v.is(v.array(WholeDay), days) })),
  // With gaps, a day that is missing may still have something on it.
  v.object({ sessionDays: listOf(SessionDay), hasGaps: v.boolean() }),
);

export const SessionDaysAnswer = v.pipe(
  answerWith('sessionDays'),
  v.object({
    sessionDays: v.nullish(SessionDays),
    trainingPlanWorkoutDays: maybe(listOf(v.object({ dayStart: timestamp }))),
  }),
  v.transform(({ sessionDays, ...others }) => ({ ...others, ...sessionDays })),
);

/** The answer for the days from one key to another, which does not list the empty ones. */
export const sessionDaysBetween = (from: number, to: number) =>
  v.pipe(
    SessionDaysAnswer,
    v.transform((answer) => ({ ...answer, from, to })),
  );
export type SessionDaysOfFrame = v.InferOutput<ReturnType<typeof sessionDaysBetween>>;
