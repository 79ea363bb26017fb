import { compareBenchmarks } from './comparison';

const testOf = (sessionId: number, value?: number) => {
  const figure = value === undefined ? undefined : { value, unit: 'Km' };
  return {
    sessionId,
    startTimestamp: sessionId,
    metrics: { distance: figure, topSpeed: figure, powerPlays: figure, sprintDistance: figure },
  };
};

const compare = (values: readonly (number | undefined)[], selected: number) =>
  compareBenchmarks(
    {
      benchmarks: values.map((value, index) => testOf(index + 1, value)),
      notableBenchmarks: { initialBenchmarkId: 1, recentBenchmarkId: values.length },
    },
    selected,
    'distance',
  ).map(({ name, percentageDifference }) => [name.split('.')[1], percentageDifference]);

test('a comparison shows the first, the chosen and the latest test, without duplicates', () => {
  expect(compare([3], 1)).toEqual([['Initial', undefined]]);
  expect(compare([3, 4], 2)).toEqual([
    ['Initial', undefined],
    ['selected', 33.33],
  ]);
  expect(compare([250, 0, 200], 2)).toEqual([
    ['Initial', undefined],
    ['selected', -100],
    ['last', -20],
  ]);
  expect(compare([0, 5, 0], 2)).toEqual([
    ['Initial', undefined],
    ['selected', 100],
    ['last', 0],
  ]);
  expect(compare([4, undefined, 5], 2)).toEqual([
    ['Initial', undefined],
    ['selected', undefined],
    ['last', 25],
  ]);
});

test('a comparison is empty while the first test is unknown', () => {
  const benchmarks = [testOf(1, 3)];
  expect(compareBenchmarks({ benchmarks, notableBenchmarks: null }, 1, 'distance')).toEqual([]);
});
