import { squadDayRows } from './squadDayRows';

const subPositions = [
  { subPositionId: 3, positionId: 1, subPosition: 'Centre Back' },
  { subPositionId: 13, positionId: 3, subPosition: 'Striker' },
];

const [BACK, STRIKER, UNKNOWN] = [3, 13, 99];

const player = (displayName: string, subpositionID: number, totals: Record<string, number>) => ({
  playerID: displayName.length,
  displayName,
  sessions: [{ sessionID: 1, subpositionID }],
  metricTotals: Object.entries(totals).map(([metricName, value]) => ({ metricName, value, unit: 'Km' })),
});

const total = (metricName: string, value: number) => ({ metricName, value, unit: 'Km' });

const rows = (
  players: ReturnType<typeof player>[],
  order: 'playerNameAsc' | 'metricValueDesc' = 'playerNameAsc',
  best = 10,
) =>
  squadDayRows(
    {
      day: 'day',
      playerSessionDetails: players,
      bestMetricTotals: [total('distance', best)],
      avgMetrics: [total('distance', 5)],
    },
    { metric: 'distance', order, subPositions },
  );

const team = [
  player('Zoe', BACK, { distance: 10 }),
  player('Ann', BACK, { distance: 0, topSpeed: 7 }),
  player('Bea', BACK, { topSpeed: 7 }),
  player('Eve', STRIKER, { distance: 4 }),
  player('Ivy', UNKNOWN, { distance: 12 }),
  player('Una', BACK, {}),
];

test('players are grouped by position and sorted by name or value, without those who have not synced', () => {
  const names = (order?: 'metricValueDesc') => rows(team, order).map((row) => row.player.displayName);
  expect(names()).toEqual(['Ivy', 'Eve', 'Ann', 'Bea', 'Zoe']);
  // Players who lack only this value come first.
  expect(names('metricValueDesc')).toEqual(['Ivy', 'Eve', 'Bea', 'Zoe', 'Ann']);
});

test('the first row of a position has its average, which leaves out players without a value', () => {
  expect(rows(team).map(({ position, positionHeader }) => [position, positionHeader?.average])).toEqual([
    ['', 5],
    ['Attack', 4],
    ['Defence', 10],
    ['Defence', undefined],
    ['Defence', undefined],
  ]);
});

test("a bar shows a value in percent of the squad's best", () => {
  const bars = (best: number) =>
    rows(team, 'playerNameAsc', best).map((row) => [row.percentage, row.averagePercentage]);
  expect(bars(10)).toEqual([
    [100, 50],
    [40, 40],
    [0, 100],
    [0, 100],
    [100, 100],
  ]);
  expect(new Set(bars(0).flat())).toEqual(new Set([0]));
});
