import { lockTravel } from './lockTravel';

test('a range that was not measured yet rises all the same, as animations need it', () => {
  const [start = 0, end = 0] = lockTravel(1, 0).inputRange;
  expect(end).toBeGreaterThan(start);
});
