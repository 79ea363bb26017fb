import { GET_LATEST_TREND_DATA, GET_TREND_DATA } from '@/core/api/endpoints';
import { load } from '@/core/api/load';
import type { AppThunk } from '@/core/store/AppThunk';
import { TrendData } from './TrendData';
import { SET_TREND_DATA, TREND_DATA_REQUESTED } from './trendSlice';

const requestTrends =
  (playerId: number, path: string): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    dispatch(TREND_DATA_REQUESTED({ playerId, path }));
    return dispatch(load(path, TrendData, (trendData) => SET_TREND_DATA({ path, trendData })));
  };

/** `date` is the player's own clock in seconds, here and below. */
export const loadTrendDataInTimeFrame = (date: number, dayFilter: number, playerId: number) =>
  requestTrends(playerId, GET_TREND_DATA({ date, dayFilter, playerId }));

/** For the latest sessions of a type: 0 training, 1 games, -1 all. The server chooses the time frame. */
export const loadLatestTrendDataInTimeFrame = (date: number, playerId: number, sessionType: -1 | 0 | 1) =>
  requestTrends(playerId, GET_LATEST_TREND_DATA({ date, sessionType, playerId }));
