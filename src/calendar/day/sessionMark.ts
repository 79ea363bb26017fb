import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import { hasAnySession, type TypesBySquad } from '@/calendar/typesBySquad';

/** What a day's small mark shows. */
export type SessionMark = keyof typeof SessionTypes;

/** The id of the squad that contains all players of a team. */
const WHOLE_TEAM = -1;

/** Played sessions come before planned ones, and matches before trainings. */
const MARKS_BY_PRIORITY: readonly SessionMark[] = ['game', 'training', 'plannedGame', 'plannedTraining'];

const markOfAllSquads = (squads: TypesBySquad) =>
  MARKS_BY_PRIORITY.find((mark) => hasAnySession(squads, SessionTypes[mark]));

const markOfOneSquad = (types: readonly number[]) =>
  MARKS_BY_PRIORITY.find((mark) =>
    // If a day has several plans, the last one counts.
    mark === 'game' || mark === 'training'
      ? types.includes(SessionTypes[mark])
      : types.at(-1) === SessionTypes[mark],
  );

const markOfSessions = (squads: TypesBySquad, selectedSquadId: number | null) => {
  if (selectedSquadId === null) {
    return markOfAllSquads(squads);
  }
  const types = squads[selectedSquadId] ?? [];
  return selectedSquadId === WHOLE_TEAM && types.length > 0 ? markOfAllSquads(squads) : markOfOneSquad(types);
};

/** The mark of a day's sessions or, on a day without sessions, of its workout. */
export const sessionMark = (
  squads: TypesBySquad,
  selectedSquadId: number | null,
  hasWorkout: boolean,
): SessionMark | undefined => {
  // A coach who plans a squad's days must not mistake their own workouts for the squad's trainings.
  const isOwnCalendar = selectedSquadId === null || selectedSquadId === PERSONAL_SQUAD_ID;
  const workout = hasWorkout && isOwnCalendar ? 'plannedTraining' : undefined;
  return markOfSessions(squads, selectedSquadId) ?? workout;
};
