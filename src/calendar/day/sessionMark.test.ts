import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import { sessionMark } from './sessionMark';

const { game, training, plannedGame, plannedTraining } = SessionTypes;
const SQUAD = 415;

test.each([
  [
    'a played training before a planned match',
    { [PERSONAL_SQUAD_ID]: [plannedGame], [SQUAD]: [training] },
    null,
    false,
    'training',
  ],
  ['a played match before all', { [SQUAD]: [plannedTraining, game, training] }, SQUAD, false, 'game'],
  ["a squad's later plan", { [SQUAD]: [plannedTraining, plannedGame] }, SQUAD, false, 'plannedGame'],
  ['nothing of another squad', { [SQUAD]: [game] }, PERSONAL_SQUAD_ID, false, undefined],
  ['nothing for a squad that has left the day', { [SQUAD]: [] }, SQUAD, false, undefined],
  ['a workout as a planned training', {}, null, true, 'plannedTraining'],
  ['a workout beside another squad', { [SQUAD]: [game] }, PERSONAL_SQUAD_ID, true, 'plannedTraining'],
  ["no workout of the coach among a squad's days", {}, SQUAD, true, undefined],
])('the mark shows %s', (_case, squads, selectedSquadId, hasWorkout, mark) => {
  expect(sessionMark(squads, selectedSquadId, hasWorkout)).toBe(mark);
});
