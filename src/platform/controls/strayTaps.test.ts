import { blockDoubleTap, isStrayTap } from './strayTaps';

const tap = (at: number, x = 195) => isStrayTap({ at, x, y: 806 });

test('ignores quick taps on a place where the first tap has put something new', () => {
  expect([tap(1000), tap(1200)]).toEqual([false, false]);
  blockDoubleTap();
  expect([tap(1400), tap(1700), tap(2200), tap(2300)]).toEqual([true, true, false, false]);
  blockDoubleTap();
  expect([tap(2400, 100), tap(2500, 100)]).toEqual([false, false]);
});
