import { lockInterpolation } from './lockInterpolation';

test('the input range rises even before the block is measured, since animations need that', () => {
  const [start = 0, end = 0] = lockInterpolation(1, 0).inputRange;
  expect(end).toBeGreaterThan(start);
});
