import { ticksUpTo } from './ticks';

test.each([
  [9.2, [8.5], [0, 2, 4, 6, 8]],
  [1000, [950, 20], [0, 200, 400, 600, 800, 1000]],
  [0.3, [0.28], [0, 0.1, 0.2, 0.3]],
  [1.05, [1, 0.5], [0, 0.25, 0.5, 0.75, 1]],
  [1.05, [1, 0], [0, 1]],
  [0, [], [0]],
  [Number.NaN, [], [0]],
])('an axis up to %d for %j has the lines %j', (top, values, ticks) => {
  expect(ticksUpTo(top, values)).toEqual(ticks);
});
