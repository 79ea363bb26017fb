import { createReducer } from '@reduxjs/toolkit';

export interface LeaderboardsState {
  leaderboards: unknown[];
}

const initialState: LeaderboardsState = { leaderboards: [] };

export const leaderboardsReducer = createReducer(initialState, () => {});
