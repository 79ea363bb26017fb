import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../auth/actions';

export interface LeaderboardsState {
  leaderboards: unknown[];
}

const initialState: LeaderboardsState = { leaderboards: [] };

export const leaderboardsReducer = createReducer(initialState, (builder) => {
  builder.addCase(logoutUserSuccess, () => initialState);
});
