import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { load } from '@/core/api/answers/load';
import type { RequestFailure } from '@/core/api/answers/RequestFailure';
import {
  GET_PROFILE,
  LEADERBOARD,
  LEADERBOARD_FILTERS,
  LEADERBOARD_TOP_RANKS,
  LEADERBOARDS,
} from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { flag } from '@/core/data/schemas';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_FEATURE_FLAG } from './featureFlagsSlice';
import { LeaderboardFilters, LeaderboardRecord, Rankings } from './LeaderboardRecord';
import {
  LEADERBOARD_LOAD_SUCCESS,
  LEADERBOARD_TOP_RANKS_SUCCESS,
  LEADERBOARDS_FILTERS_SUCCESS,
  LEADERBOARDS_IS_LOADED,
  LEADERBOARDS_LOAD_SUCCESS,
  LEADERBOARDS_PRIVACY_SUCCESS,
  LEADERBOARDS_RESET,
  nextRankingTimeOf,
  selectDefaultLeaderboard,
} from './leaderboardsSlice';

/** How many places above and below the player's own the server sends. */
const AROUND_PLAYER = { paddingUp: 10, paddingDown: 10 };

const isCurrent = (record: LeaderboardRecord | undefined) =>
  record !== undefined && Date.now() < nextRankingTimeOf(record);

const Privacy = v.object({ isPrivate: flag });

/** A 403 can also come from a load balancer. Only the profile shows whether the player is hidden. */
const fetchPrivacy = async (api: Api, playerId: number | null) => {
  const answer = playerId === null ? undefined : await api.get(GET_PROFILE({ playerId })).catch(logError);
  const profile = answer && parseData(Privacy, answer.data);
  return profile ? LEADERBOARDS_PRIVACY_SUCCESS({ enabled: !profile.isPrivate }) : null;
};

/** The action that follows a failed load, or null if the leaderboards stay as they are. */
const actionAfterFailure = async ({ kind, response }: RequestFailure, api: Api, playerId: number | null) => {
  if (kind !== 'refused') {
    return null;
  }
  switch (response?.status) {
    case 423:
      return SET_FEATURE_FLAG({ flag: 'leaderboardsEnabled', isEnabled: false });
    case 403:
      return fetchPrivacy(api, playerId);
    default:
      return LEADERBOARDS_RESET();
  }
};

/** Loads all leaderboards of the player. */
export const forceRefreshLeaderboards = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (getState().leaderboards.ownIds === null) {
    dispatch(LEADERBOARDS_IS_LOADED(false));
  }
  const hasArrived = await dispatch(
    // Not `listOf`, which drops damaged records: another leaderboard would then be shown in their place.
    load(LEADERBOARDS(AROUND_PLAYER), v.array(LeaderboardRecord), LEADERBOARDS_LOAD_SUCCESS, {
      failureAction: (failure, api) => actionAfterFailure(failure, api, getState().userData.playerId),
    }),
  );
  dispatch(LEADERBOARDS_IS_LOADED(true));
  return hasArrived;
};

/** Reloads the leaderboards only when a newer ranking can be ready. */
export const tryRefreshLeaderboards = (): AppThunk<Promise<boolean>> => async (dispatch, getState) =>
  isCurrent(selectDefaultLeaderboard(getState())) || dispatch(forceRefreshLeaderboards());

const requestLeaderboardById = (leaderboardId: number) =>
  load(LEADERBOARD({ leaderboardId, ...AROUND_PLAYER }), LeaderboardRecord, LEADERBOARD_LOAD_SUCCESS);

const fetchTopRankers = (leaderboardId: number) =>
  load(LEADERBOARD_TOP_RANKS({ leaderboardId }), Rankings, (topRanks) =>
    LEADERBOARD_TOP_RANKS_SUCCESS({ leaderboardId, topRanks }),
  );

const loadPlaces =
  (leaderboardId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) =>
    isCurrent(getState().leaderboards.records[leaderboardId]) ||
    dispatch(requestLeaderboardById(leaderboardId));

/**
 * Loads what a leaderboard's screen shows: the places around the player, then the podium. Without an id it
 * finds out what leaderboards the player is in.
 */
export const loadLeaderboard =
  (leaderboardId: number | null): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (leaderboardId === null) {
      return dispatch(tryRefreshLeaderboards());
    }
    const hasArrived = await dispatch(loadPlaces(leaderboardId));
    if (hasArrived) {
      await dispatch(fetchTopRankers(leaderboardId));
    }
    return hasArrived;
  };

/** Loads the filters and the player's own leaderboards, unless they are loaded already. */
export const getLeaderboardFilters = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { leaderboardFilters, ownIds } = getState().leaderboards;
  const arrivals = await Promise.all([
    leaderboardFilters !== null ||
      dispatch(load(LEADERBOARD_FILTERS, LeaderboardFilters, LEADERBOARDS_FILTERS_SUCCESS)),
    ownIds !== null || dispatch(forceRefreshLeaderboards()),
  ]);
  return arrivals.every(Boolean);
};
