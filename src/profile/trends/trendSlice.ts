import { createReducer } from '@reduxjs/toolkit';

/** How the player develops. */
export interface TrendState {
  trendData: unknown[];
}

const initialState: TrendState = { trendData: [] };

export const trendReducer = createReducer(initialState, () => {});
