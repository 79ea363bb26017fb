import { snapPointOf } from './pullDown';

test.each([
  ['opens after a pull down from the top', 0.1, 1, 20, 1],
  ['closes after a push up from the bottom', 0.9, -1, 20, 0],
  ['closes after a rest in the upper half', 0.4, 1, 500, 0],
  ['opens after a rest in the lower half', 0.6, -1, 500, 1],
  ['stays closed if it was not moved', 0, 0, 0, 0],
])('a released panel %s', (_case, position, direction, restedMs, end) => {
  expect(snapPointOf({ position, direction, restedMs })).toBe(end);
});
