import { headerSnapOffset } from './headerSnapOffset';

const TRAVEL = 175;

test.each([
  ['the slightest movement up collapses the header', 1, true, TRAVEL],
  ['beyond the header content stays where it is', TRAVEL + 1, true, undefined],
  ['also on its way back', TRAVEL + 1, false, undefined],
  ['30 of the header show: it collapses again', TRAVEL - 30, false, TRAVEL],
  ['31 show: it opens fully', TRAVEL - 31, false, 0],
])('%s', (_rule, offset, isCollapsing, expected) => {
  expect(headerSnapOffset(offset, TRAVEL, isCollapsing)).toBe(expected);
});
