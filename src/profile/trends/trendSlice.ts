import { createAction, createReducer } from '@reduxjs/toolkit';
import type { TrendData } from './TrendData';

export const SET_TREND_DATA = createAction<{ path: string; trendData: TrendData }>('SET_TREND_DATA');

export interface TrendState {
  /** The key is the request's path, which contains the player: two tabs can show two players' trends. */
  trendData: Record<string, TrendData>;
}

const initialState: TrendState = { trendData: {} };

export const trendReducer = createReducer(initialState, (builder) => {
  builder.addCase(SET_TREND_DATA, (state, { payload: { path, trendData } }) => {
    state.trendData[path] = trendData;
  });
});
