import { detailsOf, filterText, findFilterDetails, isCategory, narrowFilters } from './filters';
import { podiumOf, rowsAroundPlayer } from './views/ranks';

const ranks = (count: number, player: number) =>
  Array.from({ length: count }, (_, index) => ({
    playerID: index,
    position: index + 1,
    value: '1',
    isCurrentPlayer: index === player,
  }));

test.each([
  { count: 25, player: 20, size: 20, before: 10, first: 5, last: 24 },
  { count: 40, player: 25, size: 20, before: 10, first: 15, last: 34 },
  { count: 40, player: -1, size: 20, before: 10, first: 0, last: 19 },
  { count: 15, player: 14, size: 20, before: 10, first: 0, last: 14 },
  { count: 10, player: 9, size: 3, before: 1, first: 7, last: 9 },
  { count: 10, player: 4, size: 3, before: 1, first: 3, last: 5 },
])(
  'of $count places, $size are shown around the player at index $player',
  ({ count, player, size, before, first, last }) => {
    const rows = rowsAroundPlayer(ranks(count, player), { size, before });
    expect([rows[0]?.playerID, rows.at(-1)?.playerID]).toEqual([first, last]);
  },
);

test('the podium is sorted by place and leaves out players without a place', () => {
  const [first, second, third, fourth] = ranks(4, -1);
  const unranked = { playerID: 5, position: 0, isCurrentPlayer: false };
  const arrived = [third, fourth, unranked, first, second].flatMap((rank) => rank ?? []);
  expect(podiumOf(arrived).map(({ position }) => position)).toEqual([1, 2, 3]);
});

test('until the podium has arrived, it is filled from the list if that contains the first place', () => {
  expect(podiumOf(undefined, ranks(20, 4)).map(({ position }) => position)).toEqual([1, 2, 3]);
  expect(podiumOf([], ranks(40, 12).slice(2))).toEqual([]);
});

/** The rest of the filter map, from the age on. It has the same values in every branch. */
const below = (leaderboardID: number) => ({ all: { cb: { female: { leaderboardID } } } });
const filters = {
  filterMap: {
    soccer: {
      month: { total: { england: below(1), global: below(2), 'new zealand': below(3) } },
      year: { total: { global: below(4) } },
    },
    tennis: { year: { best: { global: below(5) } } },
  },
  topFilterNames: ['all', 'global'],
};

test('each choice narrows the filters below it, and every combination leads to a leaderboard', () => {
  const wanted = { sportName: 'Soccer', timeFrame: 'month', countryName: 'england' };
  const { choices, leaderboardId } = narrowFilters(filters, wanted);
  expect(leaderboardId).toBe(1);
  expect(choices[3]?.values).toEqual(['global', 'england', 'new zealand']);
  expect(findFilterDetails(1, filters.filterMap)).toEqual(detailsOf(choices));

  const ofYear = narrowFilters(filters, { ...detailsOf(choices), timeFrame: 'year' });
  expect(ofYear.leaderboardId).toBe(4);
  const ofTennis = narrowFilters(filters, { ...detailsOf(ofYear.choices), sportName: 'tennis' });
  expect(detailsOf(ofTennis.choices)).toMatchObject({ timeFrame: 'year', aggregation: 'best' });

  expect(isCategory(choices, detailsOf(choices))).toBe(true);
  expect(isCategory(choices, undefined)).toBe(false);
  expect(narrowFilters({ filterMap: {} }, wanted)).toEqual({ choices: [], leaderboardId: null });
});

test('the words of a name begin with a capital, and positions are written in capitals', () => {
  expect(filterText('countryName', 'new zealand')).toBe('New Zealand');
  expect(filterText('positionName', 'cb', filters.topFilterNames)).toBe('CB');
  expect(filterText('positionName', 'all', filters.topFilterNames)).toBe('All');
});
