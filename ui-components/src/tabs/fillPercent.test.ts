import { fillPercent } from './fillPercent';

test('a progress bar is filled in whole percents, from 0 up to 98.5', () => {
  expect([-5, 42.4, 42.5, 100, 250].map(fillPercent)).toEqual([0, 42, 43, 98.5, 98.5]);
});
