import { createAction, createReducer } from '@reduxjs/toolkit';
import type { TrendData } from './TrendData';

/** One request, known by its path: player, time frame and day. */
interface TrendRequest {
  playerId: number;
  path: string;
}

export const TREND_DATA_REQUESTED = createAction<TrendRequest>('TREND_DATA_REQUESTED');
export const SET_TREND_DATA = createAction<{ path: string; trendData: TrendData }>('SET_TREND_DATA');

export interface TrendState {
  /** The latest request. The answer to any other is too late. */
  request: TrendRequest | null;
  /** The figures of that request's player; of an earlier time frame until the answer arrives. */
  trendData: TrendData | null;
}

const initialState: TrendState = { request: null, trendData: null };

export const trendReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(TREND_DATA_REQUESTED, (state, { payload }) => {
      if (state.request?.playerId !== payload.playerId) {
        state.trendData = null;
      }
      state.request = payload;
    })
    .addCase(SET_TREND_DATA, (state, { payload: { path, trendData } }) => {
      if (state.request?.path === path) {
        state.trendData = trendData;
      }
    });
});
