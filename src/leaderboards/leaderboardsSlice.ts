import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { MILLIS_IN_SECOND } from '@/core/time/time';
import { isStrvSubAccount } from '@/core/userTypes';
import type { LeaderboardFilters, LeaderboardRecord, PrivacyAnswer, Rankings } from './LeaderboardRecord';

/** By what leaderboards are told apart, in the order in which one choice narrows the next. */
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
/** False while the first load runs, true once it has ended, whatever came of it. */
export const LEADERBOARDS_IS_LOADED = createAction<boolean>('LEADERBOARDS_IS_LOADED');
/** The server has refused what it gave before. */
export const LEADERBOARDS_RESET = createAction('LEADERBOARDS_RESET');
/** What is shown stays until the server has given it anew. */
export const LEADERBOARDS_OUTDATED = createAction('LEADERBOARDS_OUTDATED');
/** Changes the profile too. */
export const LEADERBOARDS_PRIVACY_SUCCESS = createAction<PrivacyAnswer>('LEADERBOARDS_PRIVACY_SUCCESS');

export interface LeaderboardsState {
  /** The player's own, in the server's order; null until they have arrived. */
  own: number[] | null;
  /** All that were loaded, by id. */
  records: Readonly<Record<number, LeaderboardRecord>>;
  /** The podiums, by the leaderboard's id. */
  topRanks: Readonly<Record<number, Rankings>>;
  selectedId: number | null;
  leaderboardFilters: LeaderboardFilters | null;
  loaded: boolean;
}

const initialState: LeaderboardsState = {
  own: null,
  records: {},
  topRanks: {},
  selectedId: null,
  leaderboardFilters: null,
  loaded: false,
};

export const leaderboardsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(LEADERBOARDS_LOAD_SUCCESS, (state, { payload }) => {
      state.own = payload.map(({ leaderboardID }) => leaderboardID);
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

/** The player's own leaderboard of a time range: that of their category, else any. */
const defaultOf = (timeRange: string, { leaderboards: { own, records } }: RootState) => {
  const candidates = (own ?? []).flatMap((id) => {
    const record = records[id];
    return record?.timeRange === timeRange ? [record] : [];
  });
  return candidates.find(({ type }) => type === 'personal') ?? candidates[0];
};

/** The leaderboard of the card: this month's. */
export const selectSnapshot = (state: RootState) => defaultOf('month', state);

/** Early in a month nobody may have been ranked yet. */
export const hasRows = ({ rankings = {} }: LeaderboardRecord) =>
  Object.values(rankings).some((ranks) => ranks !== undefined && ranks.length > 0);

/** Offered to players who find nobody in a leaderboard of this month. */
export const selectYearly = (state: RootState) => {
  const snapshot = selectSnapshot(state);
  return snapshot && hasRows(snapshot) ? undefined : defaultOf('year', state);
};

/** The player's own category. */
export const selectDefaultLeaderboard = (state: RootState) => selectSnapshot(state) ?? selectYearly(state);

/** The one that was chosen last, else the player's own category. */
export const selectShownId = (state: RootState) =>
  state.leaderboards.selectedId ?? selectDefaultLeaderboard(state)?.leaderboardID ?? null;

export const selectShownLeaderboard = (state: RootState) =>
  state.leaderboards.records[selectShownId(state) ?? -1];

/** Another leaderboard was chosen than those that the card offers. */
export const selectIsFilterApplied = (state: RootState) => {
  const { selectedId } = state.leaderboards;
  const offered = [selectSnapshot(state), selectYearly(state)];
  return selectedId !== null && !offered.some((record) => record?.leaderboardID === selectedId);
};

/** Whether there are leaderboards for this user at all. */
export const selectOffersLeaderboards = ({ featureFlags, userData }: RootState) =>
  featureFlags.leaderboardsEnabled && !isStrvSubAccount(userData.userType);

/** Whether the player takes part: one who hides from the others does not see them either. */
export const selectShowsLeaderboards = (state: RootState) =>
  selectOffersLeaderboards(state) && !state.profile.profileData?.isPrivate;

/** The server takes a while to rank everybody. */
const RANKING_TAKES_S = 60;

/** When the next ranking will be ready, in milliseconds. */
export const nextRunOf = ({ timestampNextRun }: LeaderboardRecord) =>
  (timestampNextRun + RANKING_TAKES_S) * MILLIS_IN_SECOND;
