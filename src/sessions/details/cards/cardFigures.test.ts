import { round } from '@/core/figures';
import { cardsInView } from './cardsInView';
import { firstHalfShare, fiveMinuteFigures } from './fiveMinuteFigures';
import { comparisonsOf } from './metricComparisons';

test('a figure halfway between two numbers is rounded up', () => {
  expect([round(2.5), round(-2.5), round(1.235, 2), round(1.005, 2), round(12.3456, 2)]).toEqual([
    3, -2, 1.24, 1, 12.35,
  ]);
});

const card = { metricName: 'distance', target: 6, targetMinValue: 5, targetMaxValue: 7 };

test.each([
  [4.2, { difference: 0.8, sign: '', verdict: 'worse' }],
  [6, { difference: 0, sign: '', verdict: undefined }],
  [7.5, { difference: 0.5, sign: '+', verdict: 'better' }],
])('a training value of %p is compared with the nearest end of its target range', (value, expected) =>
  expect(comparisonsOf({ ...card, value }, false).target).toEqual({ value: 5, maxValue: 7, ...expected }),
);

test('a match has a single target, and a value that equals the best is neither better nor worse', () => {
  const match = { metricName: 'distance', value: 8.2, target: 7, targetMaxValue: 7, differenceTarget: 1.2 };
  const { target, personalBest } = comparisonsOf({ ...match, personalBest: 8.2 }, true);
  expect(target).toEqual({ value: 7, difference: 1.2, sign: '+', verdict: 'better' });
  expect(personalBest).toEqual({ value: 8.2, difference: 0, sign: '', verdict: undefined });
});

test('a missing target, best or average is left out, and does not count as 0', () => {
  const nothing = { sign: '' };
  const none = { target: nothing, personalBest: nothing, average: nothing };
  expect(comparisonsOf({ metricName: 'distance', value: 8.2 }, true)).toEqual(none);
  expect(comparisonsOf({ metricName: 'distance', value: 8.2 }, false)).toEqual(none);
});

test('the five-minute figures contain the average, the first of the highest blocks and the bars of each half', () => {
  const figures = fiveMinuteFigures([100, 300, 300, 200], firstHalfShare());
  expect(figures).toMatchObject({ average: 225, highestFrom: 5, highestTo: 10, isEmpty: false });
  expect([0, 1, 2, 3].filter(figures.isSecondHalf)).toEqual([2, 3]);
  const { isSecondHalf } = fiveMinuteFigures([1, 1, 1, 1, 1], firstHalfShare(45, 20));
  expect([0, 1, 2, 3, 4].filter(isSecondHalf)).toEqual([4]);
  expect(fiveMinuteFigures([0], 0.5)).toMatchObject({ average: 0, highestTo: 5, isEmpty: true, top: 4 });
  expect(fiveMinuteFigures([], 0.5)).toMatchObject({
    average: 0,
    highestTo: 5,
    isEmpty: false,
    ticks: [0, 1, 2, 3, 4],
  });
});

test.each([
  [0, 0, true, ['metric']],
  [1200, 10, true, ['metric']],
  [1200, 330, true, ['metric', 'comparison']],
  [1200, 400, true, ['comparison', 'fiveMinutes']],
  [1200, 1230, true, ['pitch']],
  [1200, 1231, true, ['metric']],
  [1200, 400, false, ['metric', 'fiveMinutes']],
])('in content %p high, scrolled by %p, cards in view are animated', (height, offset, isGame, expected) =>
  expect(cardsInView(height, offset, isGame)).toEqual(expected),
);
