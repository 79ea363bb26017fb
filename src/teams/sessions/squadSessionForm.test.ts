import type { SquadDayCard } from '@/calendar/DayCards';
import { HEADING_KEY } from '@/core/reference/pickerItems';
import { initialValuesOf } from './squadSessionForm';

test("the form contains the day's match, but is empty for another session once that match is saved", () => {
  const card = {
    squadId: 1,
    startTime: 0,
    sessionType: 1,
    opponentName: 'Port Vaska',
    ourGoals: 2,
  } as SquadDayCard;
  const savedCard = { ...card, coachSessionFilterId: 7 };
  const match = { sessionType: 1, opponentName: 'Port Vaska', ourGoals: '2', theirGoals: '' };
  expect(initialValuesOf(card, false)).toMatchObject(match);
  expect(initialValuesOf(savedCard, true)).toMatchObject(match);
  expect(initialValuesOf(savedCard, false)).toMatchObject({
    sessionType: HEADING_KEY,
    opponentName: '',
    ourGoals: '',
  });
});
