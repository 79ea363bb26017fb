import { snapPointOf } from './pullDown';

test.each([
  ['pulled down from the top', 0.1, 1, 20, 1],
  ['pushed up from the bottom', 0.9, -1, 20, 0],
  ['held still in the upper half', 0.4, 1, 500, 0],
  ['held still in the lower half', 0.6, -1, 500, 1],
  ['not moved at all', 0, 0, 0, 0],
])('a panel that was %s', (_case, openness, direction, restedMs, end) => {
  expect(snapPointOf({ openness, direction, restedMs })).toBe(end);
});
