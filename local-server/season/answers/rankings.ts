import { setImmediate } from 'node:timers/promises';
import type { MetricKey } from '@/core/reference/metrics';
import type { FilterDetails, RankEntry, Rankings } from '@/leaderboards/LeaderboardRecord';
import type { FilterType } from '@/leaderboards/leaderboardsSlice';
import { subPositions } from '../../data/positions';
import { SOCCER, sports } from '../../data/sports';
import { type Athlete, athleteOf, COUNTRIES, RIVALS } from '../athletes';
import { DAY_MS, yearsSince } from '../clock';
import { addFigures } from '../figures';
import { bestOf, type Measure, measuresIn, type Units } from '../metrics';
import { figuresOfSession, type Session } from '../Session';
import { seasonOf } from '../season';

export type LeaderboardPlayer = Pick<
  Athlete,
  'playerId' | 'name' | 'isWoman' | 'subPositionId' | 'bornAt' | 'country' | 'sportId'
>;

const SPORTS = sports.map(({ name }) => name.toLowerCase());
const sportOf = ({ sportId = SOCCER }: LeaderboardPlayer) => SPORTS[sportId - 1] ?? '';

const ALL = 'all';
const GLOBAL = 'global';

/** These values come first in every list of filters. */
export const TOP_FILTERS = [ALL, GLOBAL];

const AGES = ['u21', '21-30', 'over 30'] as const;
const POSITIONS: Readonly<Record<number, string>> = { 1: 'df', 2: 'mf', 3: 'fw', 4: 'gk' };

const ageOf = ({ bornAt }: LeaderboardPlayer, now: number) => {
  const years = yearsSince(bornAt, now);
  if (years < 21) {
    return AGES[0];
  }
  return years < 31 ? AGES[1] : AGES[2];
};

const positionOf = ({ subPositionId }: LeaderboardPlayer) =>
  POSITIONS[subPositions.find((place) => place.subPositionId === subPositionId)?.positionId ?? 0] ?? ALL;

const genderOf = ({ isWoman }: LeaderboardPlayer) => (isWoman ? 'female' : 'male');

/** There is one leaderboard for each combination of these values. */
const FILTERS: readonly (readonly [FilterType, readonly string[]])[] = [
  ['sportName', SPORTS],
  ['timeFrame', ['month', 'year']],
  ['aggregation', ['total', 'best']],
  ['countryName', [GLOBAL, ...COUNTRIES.map((country) => country.toLowerCase())]],
  ['ageRange', [ALL, ...AGES]],
  ['positionName', [ALL, ...Object.values(POSITIONS)]],
  ['genderName', ['female', 'male']],
];

/** A leaderboard's id is the number of its combination of filters, counted from 1. */
export const leaderboardIdOf = (details: FilterDetails) =>
  FILTERS.reduce((id, [type, values]) => id * values.length + values.indexOf(details[type] ?? ''), 0) + 1;

export const filtersOf = (leaderboardId: number) => {
  const details: FilterDetails = {};
  let rest = leaderboardId - 1;
  for (const [type, values] of FILTERS.toReversed()) {
    details[type] = values[rest % values.length];
    rest = Math.floor(rest / values.length);
  }
  return rest === 0 ? details : null;
};

/** The combinations of filters as a tree with one level for each filter. */
const branchOf = (chosen: FilterDetails, level: number): Record<string, unknown> => {
  const [type, values] = FILTERS[level] ?? [];
  return type && values
    ? Object.fromEntries(values.map((value) => [value, branchOf({ ...chosen, [type]: value }, level + 1)]))
    : { leaderboardID: leaderboardIdOf(chosen) };
};

/** Players are ranked in their own sport. */
export const filterTree = (player: LeaderboardPlayer) => {
  const sportName = sportOf(player);
  return { [sportName]: branchOf({ sportName }, 1) };
};

/** The filters of the player's own leaderboard. */
export const filtersOfOwnLeaderboard = (
  player: LeaderboardPlayer,
  timeFrame: string,
  now: number,
): FilterDetails => ({
  sportName: sportOf(player),
  timeFrame,
  aggregation: 'total',
  countryName: GLOBAL,
  ageRange: ageOf(player, now),
  positionName: positionOf(player),
  genderName: genderOf(player),
});

const isIn = (player: LeaderboardPlayer, filters: FilterDetails, now: number) =>
  [GLOBAL, player.country.toLowerCase()].includes(filters.countryName ?? '') &&
  [ALL, ageOf(player, now)].includes(filters.ageRange ?? '') &&
  [ALL, positionOf(player)].includes(filters.positionName ?? '') &&
  genderOf(player) === filters.genderName;

export const daysOf = ({ timeFrame }: FilterDetails) => (timeFrame === 'year' ? 365 : 30);

/** Ranking everybody's sessions of a year would take seconds, so there are fewer rivals then. */
const MAX_RIVALS_PER_YEAR = 60;

const rivalsIn = (filters: FilterDetails, now: number) => {
  const rivals = RIVALS.map(athleteOf).filter((rival) => isIn(rival, filters, now));
  return filters.timeFrame === 'year' ? rivals.slice(0, MAX_RIVALS_PER_YEAR) : rivals;
};

interface Participant {
  player: LeaderboardPlayer;
  isCurrentPlayer: boolean;
  /** The sessions of the time frame and of the day before it. */
  sessions: readonly Session[];
}

const scoreOf = (sessions: readonly Session[], { read }: Measure, filters: FilterDetails) => {
  const figures = sessions.map(figuresOfSession);
  return filters.aggregation === 'total' ? read(addFigures(figures)) : bestOf(figures.map(read));
};

/** How many sessions a player needs to be ranked: a single fast run is not enough for the top speed. */
const minSessionsFor = (metric: MetricKey) => (metric === 'topSpeed' ? 5 : 0);

const rank = (
  participants: readonly Participant[],
  measure: Measure<MetricKey>,
  filters: FilterDetails,
  lastRun: number,
): RankEntry[] => {
  const placesAt = (end: number) =>
    participants
      .map((participant) => {
        const from = end - daysOf(filters) * DAY_MS;
        const sessions = participant.sessions.filter(({ startedAt }) => startedAt >= from && startedAt < end);
        const isRanked = sessions.length >= minSessionsFor(measure.name);
        return { ...participant, sessions, isRanked, score: scoreOf(sessions, measure, filters) };
      })
      .sort(
        (a, b) =>
          Number(b.isRanked) - Number(a.isRanked) ||
          b.score - a.score ||
          a.player.playerId - b.player.playerId,
      );

  const yesterday = placesAt(lastRun - DAY_MS).map(({ player }) => player.playerId);
  return placesAt(lastRun).map(({ player, isCurrentPlayer, sessions, isRanked, score }, index) => ({
    playerID: player.playerId,
    position: isRanked ? index + 1 : 0,
    displayName: player.name,
    value: score.toFixed(measure.digits),
    unit: measure.unit,
    isCurrentPlayer,
    profileImage: '',
    delta: yesterday.indexOf(player.playerId) - index,
    sessionCount: sessions.length,
  }));
};

/** The rankings of the server's last run, by metric. `me` is among them if the filters fit that player. */
export const rankingsOf = async (
  filters: FilterDetails,
  me: { player: LeaderboardPlayer; sessions: readonly Session[] },
  lastRun: number,
  units: Units,
): Promise<Rankings> => {
  const participants: Participant[] = [];
  for (const player of rivalsIn(filters, lastRun)) {
    const sessions = seasonOf(player.playerId, lastRun - (daysOf(filters) + 1) * DAY_MS, lastRun);
    participants.push({ player, isCurrentPlayer: false, sessions });
    // Computes the figures for the ranking player by player. All at once would hold up other requests.
    sessions.forEach(figuresOfSession);
    await setImmediate();
  }
  if (isIn(me.player, filters, lastRun)) {
    participants.push({ ...me, isCurrentPlayer: true });
  }
  return Object.fromEntries(
    measuresIn(units).map((measure) => [measure.name, rank(participants, measure, filters, lastRun)]),
  );
};
