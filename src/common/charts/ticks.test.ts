import { ticksUpTo } from './ticks';

test.each([
  [9.2, [0, 2, 4, 6, 8]],
  [1000, [0, 200, 400, 600, 800, 1000]],
  [0.3, [0, 0.1, 0.2, 0.3]],
  [0, [0]],
  [Number.NaN, [0]],
])('an axis up to %d has the lines %j', (top, ticks) => {
  expect(ticksUpTo(top)).toEqual(ticks);
});
