import { getToday, MILLIS_IN_DAY } from '@/core/time/time';
import { calcDaysUntilMatch, calcMatchDayIndicator } from './daysUntilMatch';

const today = getToday();
const inDays = (days: number) => today + days * MILLIS_IN_DAY;
const KICK_OFF = 14 * 3_600_000;

test.each([
  ['a match later the same day', 0, [inDays(0) + KICK_OFF], 0, 0],
  ['the nearest of several', 1, [inDays(0), inDays(4), inDays(8)], 3, 3],
  ['two weeks, which are not counted down', 0, [inDays(14)], undefined, 14],
  ['no match left', 5, [inDays(4)], undefined, undefined],
  ['a day that has passed', -1, [inDays(4)], undefined, undefined],
])('counts the days until %s', (_case, day, matchDays, limited, unlimited) => {
  expect(calcDaysUntilMatch(inDays(day), matchDays)).toBe(limited);
  expect(calcDaysUntilMatch(inDays(day), matchDays, { unlimited: true })).toBe(unlimited);
});

test.each([
  ['M-2', 2, [inDays(4)], null],
  ['', 4, [inDays(4)], null],
  ['M+1', 0, [], inDays(-1) + KICK_OFF],
  ['', -1, [inDays(4)], null],
])('the indicator of a day shows "%s"', (text, day, matchDays, previous) => {
  expect(calcMatchDayIndicator(inDays(day), matchDays, previous)).toBe(text);
});
