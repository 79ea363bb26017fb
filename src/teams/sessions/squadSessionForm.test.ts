import type { SquadDayCard } from '@/calendar/DayCards';
import { HEADING_KEY } from '@/core/reference/pickerItems';
import { initialValuesOf } from './squadSessionForm';

test('the form for another session on the day of a saved match is empty', () => {
  const day = {
    squadId: 1,
    startTime: 0,
    sessionType: 1,
    opponentName: 'Port Vaska',
    ourGoals: 2,
  } as SquadDayCard;
  const saved = { ...day, coachSessionFilterId: 7 };
  const match = { sessionType: 1, opponentName: 'Port Vaska', ourGoals: '2', theirGoals: '' };
  expect(initialValuesOf(day, false)).toMatchObject(match);
  expect(initialValuesOf(saved, true)).toMatchObject(match);
  expect(initialValuesOf(saved, false)).toMatchObject({
    sessionType: HEADING_KEY,
    opponentName: '',
    ourGoals: '',
  });
});
