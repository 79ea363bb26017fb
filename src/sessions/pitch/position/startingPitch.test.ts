import { SportIds } from '@/core/reference/sports';
import type { Point } from './placement';
import { addPoints, rotatePoint } from './placement';
import { isTooBig, startingPitch } from './startingPitch';

/** Places all over an area that is turned by 30 degrees, and one stray place far away. */
const run = (length: number, width: number): Point[] => [
  ...Array.from({ length: 1000 }, (_, index) => {
    const [across, along] = [(index % 10) / 9 - 0.5, Math.floor(index / 10) / 99 - 0.5];
    return addPoints({ x: 200, y: -50 }, rotatePoint({ x: across * width, y: along * length }, 30));
  }),
  { x: 9000, y: 9000 },
];

const soccer = { sportId: SportIds.soccer, gameFormatId: '1' };
const limits = { pitchId: undefined, maxLength: 110, maxWidth: 100 };
const stored = { ...limits, pitchId: 7, x: 1, y: 2, turn: -90, length: 80, width: 40 };

test.each([
  ['of a training encloses the track', limits, run(60, 30), null, [200, -50, 30, 62, 32]],
  ['of a match has the full size at least', limits, run(90, 40), soccer, [200, -50, 30, 105, 68]],
  ['keeps to its limits', limits, run(150, 40), soccer, [200, -50, 30, 110, 68]],
  ['of a player who stood still can be dragged', null, [{ x: 3, y: 4 }], null, [3, 4, 0, 20, 12]],
  ['lies where it was placed before', stored, run(60, 30), soccer, [1, 2, 270, 80, 40]],
] as const)('a pitch %s', (_name, details, places, match, expected) => {
  const { x, y, turn, length, width } = startingPitch(details, places, match);
  for (const [index, value] of [x, y, turn, length, width].entries()) {
    expect(Math.abs(value - (expected[index] ?? Number.NaN))).toBeLessThan(1.5);
  }
});

test.each([
  [301, 200, null, true],
  [300, 300, null, false],
  [300, 300, { pitchId: 1, maxLength: 0, maxWidth: undefined }, false],
  [350, 250, { pitchId: 1, maxLength: 400, maxWidth: 250 }, false],
  [350, 260, { pitchId: 1, maxLength: 400, maxWidth: 250 }, true],
])('a pitch of %d by %d metres with the limits %j: isTooBig is %s', (length, width, details, expected) => {
  expect(isTooBig({ length, width }, details)).toBe(expected);
});
