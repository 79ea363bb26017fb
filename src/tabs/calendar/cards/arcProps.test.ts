import { getArcProps } from './arcProps';

test.each([
  [undefined, undefined],
  [0, 0],
])('an arc without a target range has a single colour: %s to %s', (min, max) => {
  expect(getArcProps(min, max).colors).toHaveLength(1);
});
