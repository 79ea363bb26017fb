import * as v from 'valibot';
import { answerWithLists, listOf, maybe, numeric } from '@/core/data/schemas';
import { timestampToMillis } from '@/core/time/time';
import type { TypesBySquad } from './typesBySquad';

/** Finds each squad id and its session type in a text such as "-2:3,415:1". */
const SQUAD_WITH_TYPE = /(?:^|,) *(-?\d+):(\d+)(?=,|$)/g;

const parseSquads = (text: string): TypesBySquad => {
  const squads: TypesBySquad = {};
  for (const [, squad, type] of text.matchAll(SQUAD_WITH_TYPE)) {
    const squadId = Number(squad);
    squads[squadId] = [...(squads[squadId] ?? []), Number(type)];
  }
  return squads;
};

/** Turns the server's Unix seconds into milliseconds. */
export const timestamp = v.pipe(numeric, v.transform(timestampToMillis));

/** A day with uploaded or planned sessions. */
export const SessionDay = v.pipe(
  v.object({
    dayStart: timestamp,
    uploadedSessionTypes: maybe(v.string()),
    squadIdsWithTypes: maybe(v.string()),
  }),
  v.transform(({ dayStart, uploadedSessionTypes = '', squadIdsWithTypes = '' }) => ({
    /** The day's key. */
    dayStart,
    /** Empty if no session of that day has been uploaded. */
    uploadedSessionTypes,
    squads: parseSquads(squadIdsWithTypes),
  })),
);

/** The progress of a sync that uploads a session of this day. */
interface SyncMarks {
  isSyncing?: boolean;
  /** The session has been uploaded, so the day shows a tick. */
  isSyncComplete?: boolean;
  /** The tick has been shown, or there is none to show. */
  isAnimationComplete?: boolean;
}

/** A day in the store: what the server has answered, and what a sync has done since. */
export type SessionDay = v.InferOutput<typeof SessionDay> & SyncMarks;

/**
 * Matches a text whose squads and types can all be read, such as "-2:3,415:1". A session that was not set up yet has no
 * type, as in "-2:".
 */
const READABLE_SQUADS = /^(?:[ ,]|-?\d+(?::(?:-?\d+|null)?)?(?=,|$))*$/;

const ReadableDay = v.object({
  dayStart: timestamp,
  squadIdsWithTypes: v.nullish(v.pipe(v.string(), v.regex(READABLE_SQUADS))),
});

const SessionDays = v.pipe(
  v.array(v.unknown()),
  v.transform((days) => ({
    sessionDays: days,
    // True if some days can't be read completely. They may have sessions that are missing from the list, and a save of
    // the schedule would delete these.
    hasGaps: !v.is(v.array(ReadableDay), days),
  })),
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

/**
 * The schema for the answer about the days between two day keys. The server leaves out days without sessions.
 */
export const sessionDaysBetween = (from: number, to: number) =>
  v.pipe(
    SessionDaysAnswer,
    v.transform((answer) => ({ ...answer, from, to })),
  );
export type SessionDaysInTimeFrame = v.InferOutput<ReturnType<typeof sessionDaysBetween>>;
