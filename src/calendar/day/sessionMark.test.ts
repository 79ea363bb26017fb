import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import { sessionMark } from './sessionMark';

const { game, training, plannedGame, plannedTraining } = SessionTypes;
const SQUAD = 415;

test.each([
  [
    'a played training rather than a planned match',
    { [PERSONAL_SQUAD_ID]: [plannedGame], [SQUAD]: [training] },
    null,
    false,
    'training',
  ],
  [
    'a played match rather than anything else',
    { [SQUAD]: [plannedTraining, game, training] },
    SQUAD,
    false,
    'game',
  ],
  ["the last of a squad's plans", { [SQUAD]: [plannedTraining, plannedGame] }, SQUAD, false, 'plannedGame'],
  ['nothing of another squad', { [SQUAD]: [game] }, PERSONAL_SQUAD_ID, false, undefined],
  ['nothing for a squad whose plan was removed', { [SQUAD]: [] }, SQUAD, false, undefined],
  ['a workout as a planned training', {}, null, true, 'plannedTraining'],
  [
    'a workout on a day on which another squad has played',
    { [SQUAD]: [game] },
    PERSONAL_SQUAD_ID,
    true,
    'plannedTraining',
  ],
  ["nothing for the coach's own workout in a squad's schedule", {}, SQUAD, true, undefined],
])('the mark shows %s', (_case, squads, selectedSquadId, hasWorkout, mark) => {
  expect(sessionMark(squads, selectedSquadId, hasWorkout)).toBe(mark);
});
