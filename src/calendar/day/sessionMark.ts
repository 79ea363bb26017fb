import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import { hasAny, type Squads } from '@/calendar/squadsOfDay';

/** What a day's small mark shows. */
export type SessionMark = keyof typeof SessionTypes;

/** A team's squad of all its players. */
const ALL_PLAYERS = -1;

/** Played sessions come before planned ones, and matches before trainings. */
const ANY_SQUAD: readonly SessionMark[] = ['game', 'training', 'plannedGame', 'plannedTraining'];

const markOfSquad = (types: readonly number[]) =>
  ANY_SQUAD.find((mark) =>
    // Of two plans the later one counts.
    mark === 'game' || mark === 'training'
      ? types.includes(SessionTypes[mark])
      : types.at(-1) === SessionTypes[mark],
  );

export const sessionMark = (
  squads: Squads,
  selectedSquadId: number | null,
  hasWorkout: boolean,
): SessionMark | undefined => {
  // A coach who plans a squad's days must not take their own workouts for its trainings.
  const isOwnCalendar = selectedSquadId === null || selectedSquadId === PERSONAL_SQUAD_ID;
  const workout = hasWorkout && isOwnCalendar ? 'plannedTraining' : undefined;
  const ofSquad = selectedSquadId === null ? undefined : squads[selectedSquadId];
  if (selectedSquadId !== null && !ofSquad?.length) {
    return workout;
  }
  const mark =
    ofSquad && selectedSquadId !== ALL_PLAYERS
      ? markOfSquad(ofSquad)
      : ANY_SQUAD.find((candidate) => hasAny(squads, SessionTypes[candidate]));
  return mark ?? workout;
};
