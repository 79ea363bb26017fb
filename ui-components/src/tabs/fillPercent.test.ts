import { fillPercent } from './fillPercent';

test('whole percents, none below empty, and never quite full', () => {
  expect([-5, 42.4, 42.5, 100, 250].map(fillPercent)).toEqual([0, 42, 43, 98.5, 98.5]);
});
