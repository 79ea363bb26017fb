import { headerSnapOffset } from './headerSnapOffset';

const TRAVEL = 175;

test.each([
  ['the header collapses after the slightest swipe up', 1, true, TRAVEL],
  ['content scrolled beyond the header stays where it is after a swipe up', TRAVEL + 1, true, undefined],
  ['content scrolled beyond the header stays where it is after a swipe down', TRAVEL + 1, false, undefined],
  ['a header that was pulled open by 30 points collapses again', TRAVEL - 30, false, TRAVEL],
  ['a header that was pulled open by 31 points opens fully', TRAVEL - 31, false, 0],
])('%s', (_rule, offset, isCollapsing, expected) => {
  expect(headerSnapOffset(offset, TRAVEL, isCollapsing)).toBe(expected);
});
