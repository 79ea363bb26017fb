import * as v from 'valibot';
import {
  LEADERBOARD,
  LEADERBOARD_FILTERS,
  LEADERBOARD_PRIVACY,
  LEADERBOARD_TOP_RANKS,
  LEADERBOARDS,
} from '@/core/api/endpoints';
import { flag } from '@/core/data/schemas';
import type {
  FilterDetails,
  LeaderboardFilters,
  LeaderboardRecord,
  RankEntry,
  Rankings,
} from '@/leaderboards/LeaderboardRecord';
import { countries } from '../../data/countries';
import { profileOf } from '../../Profiles';
import type { Account } from '../../ServerState';
import {
  daysOf,
  filtersOf,
  filtersOfOwnLeaderboard,
  filterTree,
  type LeaderboardPlayer,
  leaderboardIdOf,
  rankingsOf,
  TOP_FILTERS,
} from '../../season/answers/rankings';
import { DAY_MS, dayStartOf, wallClock } from '../../season/clock';
import type { Session } from '../../season/Session';
import { sessionsOf } from '../../season/Sessions';
import { refuseUnknown } from '../playerRequests';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';

const Privacy = v.object({ enabled: flag });

const PODIUM = 3;

const eachRanking = (rankings: Rankings, cut: (entries: RankEntry[]) => RankEntry[]): Rankings =>
  Object.fromEntries(Object.entries(rankings).map(([metric, entries]) => [metric, cut(entries ?? [])]));

/** The entries around the player's own, or those at the top for a player without one. */
const around = (entries: RankEntry[], up: number, down: number) => {
  const own = Math.max(
    0,
    entries.findIndex(({ isCurrentPlayer }) => isCurrentPlayer),
  );
  const from = Math.max(0, own - up);
  return entries.slice(from, from + up + down + 1);
};

const capitalised = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);

const leaderboardNameOf = ({ ageRange, positionName }: FilterDetails) =>
  [positionName === 'all' ? 'All' : positionName?.toUpperCase(), ageRange === 'all' ? null : ageRange]
    .filter(Boolean)
    .join(' ');

/**
 * Leaderboards (`leaderboards/…`): the player's own one, any other one by its id, and the first three places of each.
 * Also the filters for choosing one, and whether the player takes part. The server ranks all players at midnight.
 */
export const leaderboardRoutes: RouteModule = (server, state) => {
  const leaderboardPlayerOf = (account: Account): LeaderboardPlayer => {
    const { displayName, genderID, subPositionID = 0, bornAt = 0, sportID } = profileOf(state, account);
    const country = countries.find(({ countryCode }) => countryCode === account.country);
    return {
      playerId: account.playerId,
      name: displayName,
      isWoman: genderID === 2,
      subPositionId: subPositionID,
      sportId: sportID,
      bornAt,
      country: country?.countryName ?? '',
    };
  };
  const lastRun = () => dayStartOf(wallClock());

  /**
   * Each player's sessions at their first ranking of the day. Sessions that they set up later count from the next run
   * on.
   */
  const counted = new Map<number, { run: number; sessions: Session[] }>();
  const sessionsAtLastRun = (account: Account) => {
    const known = counted.get(account.playerId);
    if (known?.run === lastRun()) {
      return known.sessions;
    }
    const sessions = sessionsOf(state).setUpBy(account.playerId);
    counted.set(account.playerId, { run: lastRun(), sessions });
    return sessions;
  };

  const rank = (account: Account, filters: FilterDetails) =>
    rankingsOf(
      filters,
      { player: leaderboardPlayerOf(account), sessions: sessionsAtLastRun(account) },
      lastRun(),
      profileOf(state, account).units,
    );

  const recordOf = async (
    account: Account,
    filters: FilterDetails,
    params: unknown,
  ): Promise<LeaderboardRecord> => {
    const rankings = await rank(account, filters);
    const isOwn = leaderboardIdOf(filters) === leaderboardIdOf(ownFiltersOf(account, filters.timeFrame));
    // Leaderboards have true Unix times, not wall-clock times.
    const ranAt = Date.now() - (wallClock() - lastRun());
    return {
      leaderboardID: leaderboardIdOf(filters),
      leaderboardName: leaderboardNameOf(filters),
      leaderboardCohortName: capitalised(filters.countryName),
      filterGender: filters.genderName === 'female' ? 'f' : 'm',
      timeRange: filters.timeFrame,
      type: isOwn ? 'personal' : 'global',
      filterDetails: filters,
      timestampLastRun: ranAt / 1000,
      timestampNextRun: (ranAt + DAY_MS) / 1000,
      rankings: eachRanking(rankings, (entries) =>
        around(entries, Number(textOf(params, 'paddingUp')), Number(textOf(params, 'paddingDown'))),
      ),
    };
  };
  const ownFiltersOf = (account: Account, timeFrame = 'month') =>
    filtersOfOwnLeaderboard(leaderboardPlayerOf(account), timeFrame, lastRun());

  server.get(
    route(LEADERBOARDS),
    withAccount(state, async (account, { params }, reply) => {
      if (profileOf(state, account).isPrivate) {
        return reply.status(403).send({});
      }
      const sessions = sessionsOf(state).setUpBy(account.playerId);
      // A player without sessions in the last month is ranked by the last year.
      const timeFrame = ['month', 'year'].find((range) => {
        const from = lastRun() - daysOf({ timeFrame: range }) * DAY_MS;
        return sessions.some(({ startedAt }) => startedAt >= from && startedAt < lastRun());
      });
      return timeFrame ? [await recordOf(account, ownFiltersOf(account, timeFrame), params)] : [];
    }),
  );
  server.get(
    route(LEADERBOARD),
    withAccount(state, (account, { params }, reply) => {
      const filters = filtersOf(Number(textOf(params, 'leaderboardId')));
      return filters ? recordOf(account, filters, params) : refuseUnknown(reply);
    }),
  );
  server.get(
    route(LEADERBOARD_TOP_RANKS),
    withAccount(state, async (account, { params }, reply) => {
      const filters = filtersOf(Number(textOf(params, 'leaderboardId')));
      return filters
        ? eachRanking(await rank(account, filters), (entries) => entries.slice(0, PODIUM))
        : refuseUnknown(reply);
    }),
  );
  server.get(
    route(LEADERBOARD_FILTERS),
    withAccount(
      state,
      (account): LeaderboardFilters => ({
        filterMap: filterTree(leaderboardPlayerOf(account)),
        topFilterNames: TOP_FILTERS,
      }),
    ),
  );
  server.put(
    route(LEADERBOARD_PRIVACY),
    withAccount(state, (account, { body }, reply) => {
      const { output, success } = v.safeParse(Privacy, body);
      if (!success || account.isDemo) {
        return reply.status(success ? 403 : 400).send({});
      }
      profileOf(state, account).isPrivate = !output.enabled;
      return output;
    }),
  );
};
