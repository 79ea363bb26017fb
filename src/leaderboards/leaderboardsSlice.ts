import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { MILLIS_IN_SECOND } from '@/core/time/time';
import { isStrvSubAccount } from '@/core/userTypes';
import type { LeaderboardFilters, LeaderboardRecord, PrivacyAnswer, Rankings } from './LeaderboardRecord';

/** The filters of a leaderboard. Their order matters: each choice narrows the filters after it. */
export const filterTypes = [
  'sportName',
  'timeFrame',
  'aggregation',
  'countryName',
  'ageRange',
  'positionName',
  'genderName',
] as const;
export type FilterType = (typeof filterTypes)[number];

interface TopRanks {
  leaderboardId: number;
  topRanks: Rankings;
}

/** The player's own leaderboards. */
export const LEADERBOARDS_LOAD_SUCCESS = createAction<LeaderboardRecord[]>('LEADERBOARDS_LOAD_SUCCESS');
export const LEADERBOARD_LOAD_SUCCESS = createAction<LeaderboardRecord>('LEADERBOARD_LOAD_SUCCESS');
export const LEADERBOARD_TOP_RANKS_SUCCESS = createAction<TopRanks>('LEADERBOARD_TOP_RANKS_SUCCESS');
/** Takes the id of the leaderboard to show. */
export const LEADERBOARDS_UPDATE_SELECTED = createAction<number>('LEADERBOARDS_UPDATE_SELECTED');
export const LEADERBOARDS_FILTERS_SUCCESS = createAction<LeaderboardFilters>('LEADERBOARDS_FILTERS_SUCCESS');
export const CLEAR_LEADERBOARD_FILTERS = createAction('CLEAR_LEADERBOARD_FILTERS');
/** False while the first load runs; true once it has ended, successfully or not. */
export const LEADERBOARDS_IS_LOADED = createAction<boolean>('LEADERBOARDS_IS_LOADED');
/** Deletes all leaderboards, because the server now refuses to send them. */
export const LEADERBOARDS_RESET = createAction('LEADERBOARDS_RESET');
/** Marks all leaderboards as outdated. They stay on screen until the server has sent new ones. */
export const LEADERBOARDS_OUTDATED = createAction('LEADERBOARDS_OUTDATED');
/** The profile slice handles this action too: it stores whether the player is hidden. */
export const LEADERBOARDS_PRIVACY_SUCCESS = createAction<PrivacyAnswer>('LEADERBOARDS_PRIVACY_SUCCESS');

export interface LeaderboardsState {
  /** The ids of the player's own leaderboards, in the server's order; null until they have arrived. */
  ownIds: number[] | null;
  /** All loaded leaderboards by id, including those of other categories. */
  records: Readonly<Record<number, LeaderboardRecord>>;
  /** The podiums, by the leaderboard's id. */
  topRanks: Readonly<Record<number, Rankings>>;
  selectedId: number | null;
  leaderboardFilters: LeaderboardFilters | null;
  /** True once a load has ended, successfully or not. False again while another load follows a failed one. */
  loaded: boolean;
}

const initialState: LeaderboardsState = {
  ownIds: null,
  records: {},
  topRanks: {},
  selectedId: null,
  leaderboardFilters: null,
  loaded: false,
};

export const leaderboardsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(LEADERBOARDS_LOAD_SUCCESS, (state, { payload }) => {
      const ownIds = payload.map(({ leaderboardID }) => leaderboardID);
      // After a change of position, for example, the player is in another category. A leaderboard that was chosen by
      // filters stays.
      if (state.ownIds?.some((id) => id === state.selectedId && !ownIds.includes(id))) {
        state.selectedId = null;
      }
      state.ownIds = ownIds;
      for (const record of payload) {
        state.records[record.leaderboardID] = record;
      }
    })
    .addCase(LEADERBOARD_LOAD_SUCCESS, (state, { payload }) => {
      state.records[payload.leaderboardID] = payload;
    })
    .addCase(LEADERBOARD_TOP_RANKS_SUCCESS, (state, { payload: { leaderboardId, topRanks } }) => {
      state.topRanks[leaderboardId] = topRanks;
    })
    .addCase(LEADERBOARDS_UPDATE_SELECTED, (state, { payload }) => {
      state.selectedId = payload;
    })
    .addCase(LEADERBOARDS_FILTERS_SUCCESS, (state, { payload }) => {
      state.leaderboardFilters = payload;
    })
    .addCase(CLEAR_LEADERBOARD_FILTERS, (state) => {
      state.leaderboardFilters = null;
    })
    .addCase(LEADERBOARDS_IS_LOADED, (state, { payload }) => {
      state.loaded = payload;
    })
    .addCase(LEADERBOARDS_OUTDATED, (state) => {
      for (const record of Object.values(state.records)) {
        record.timestampNextRun = 0;
      }
    })
    .addCase(LEADERBOARDS_RESET, () => initialState);
});

/** The player's own leaderboard for a time range: preferably that of their category, else the first one. */
const defaultOf = (timeRange: string, { leaderboards: { ownIds, records } }: RootState) => {
  const candidates = (ownIds ?? []).flatMap((id) => {
    const record = records[id];
    return record?.timeRange === timeRange ? [record] : [];
  });
  return candidates.find(({ type }) => type === 'personal') ?? candidates[0];
};

/** This month's leaderboard, which the card shows. */
export const selectMonthly = (state: RootState) => defaultOf('month', state);

/** False early in a month, when nobody may have been ranked yet. */
export const hasRows = ({ rankings = {} }: LeaderboardRecord) =>
  Object.values(rankings).some((ranks) => ranks !== undefined && ranks.length > 0);

/** This year's leaderboard, offered while this month's is missing or empty. */
export const selectYearly = (state: RootState) => {
  const monthly = selectMonthly(state);
  return monthly && hasRows(monthly) ? undefined : defaultOf('year', state);
};

/** The player's own leaderboard: this month's, or this year's if that is missing. */
export const selectDefaultLeaderboard = (state: RootState) => selectMonthly(state) ?? selectYearly(state);

/** The leaderboard that was chosen last, or else the player's own. */
export const selectShownId = (state: RootState) =>
  state.leaderboards.selectedId ?? selectDefaultLeaderboard(state)?.leaderboardID ?? null;

export const selectShownLeaderboard = (state: RootState) =>
  state.leaderboards.records[selectShownId(state) ?? -1];

/** True when the chosen leaderboard is neither of the two that the card offers. */
export const selectIsFilterApplied = (state: RootState) => {
  const { selectedId } = state.leaderboards;
  const offered = [selectMonthly(state), selectYearly(state)];
  return selectedId !== null && !offered.some((record) => record?.leaderboardID === selectedId);
};

/** Whether there are leaderboards for this user at all. */
export const selectOffersLeaderboards = ({ featureFlags, userData }: RootState) =>
  featureFlags.leaderboardsEnabled && !isStrvSubAccount(userData.userType);

/** Whether to show leaderboards to the player. Players who hide from others can't see them either. */
export const selectShowsLeaderboards = (state: RootState) =>
  selectOffersLeaderboards(state) && !state.profile.profileData?.isPrivate;

/** After `timestampNextRun`, the server needs about this long to rank everybody. */
const RANKING_DURATION_S = 60;

/** When the next ranking will be ready, in milliseconds. */
export const nextRankingTimeOf = ({ timestampNextRun }: LeaderboardRecord) =>
  (timestampNextRun + RANKING_DURATION_S) * MILLIS_IN_SECOND;
