import * as v from 'valibot';
import { answerWithLists, listOf, maybe, numeric } from '@/core/data/readers';
import { timestampToMillis } from '@/core/time/time';
import type { Squads } from './squadsOfDay';

/** Finds the pairs in "-2:3,415:1": a squad's id and a session type. */
const SQUAD_WITH_TYPE = /(?:^|,) *(-?\d+):(\d+)(?=,|$)/g;

const parseSquads = (text: string): Squads => {
  const squads: Squads = {};
  for (const [, squad, type] of text.matchAll(SQUAD_WITH_TYPE)) {
    const squadId = Number(squad);
    squads[squadId] = [...(squads[squadId] ?? []), Number(type)];
  }
  return squads;
};

/** Turns the server's Unix seconds into milliseconds. */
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
    squads: parseSquads(squadIdsWithTypes),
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

/**
 * A day that can be read completely, so that sending the plan back loses nothing. A session that was not set up yet
 * may lack its type, as in "-2:".
 */
const CompleteDay = v.object({
  dayStart: timestamp,
  squadIdsWithTypes: v.nullish(v.pipe(v.string(), v.regex(/^(?:[ ,]|-?\d+(?::(?:-?\d+|null)?)?(?=,|$))*$/))),
});

const SessionDays = v.pipe(
  v.array(v.unknown()),
  v.transform((days) => ({ sessionDays: days, hasGaps: !v.is(v.array(CompleteDay), days) })),
  // `hasGaps`: some days could not be read, so a day that is missing here may still have something on it.
  v.object({ sessionDays: listOf(SessionDay), hasGaps: v.boolean() }),
);

export const SessionDaysAnswer = v.pipe(
  answerWithLists('sessionDays'),
  v.object({
    sessionDays: v.nullish(SessionDays),
    trainingPlanWorkoutDays: maybe(listOf(v.object({ dayStart: timestamp }))),
  }),
  v.transform(({ sessionDays, ...others }) => ({ ...others, ...sessionDays })),
);

/** The answer for the days from one day key to another. Days with nothing on them are not listed in it. */
export const sessionDaysBetween = (from: number, to: number) =>
  v.pipe(
    SessionDaysAnswer,
    v.transform((answer) => ({ ...answer, from, to })),
  );
export type SessionDaysInTimeFrame = v.InferOutput<ReturnType<typeof sessionDaysBetween>>;
