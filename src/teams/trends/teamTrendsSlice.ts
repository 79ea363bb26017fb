import { createAction, createReducer } from '@reduxjs/toolkit';
import type { TeamTrendsAnswer } from './TeamTrendsAnswer';

export const TEAM_TRENDS_RECEIVED = createAction<TeamTrendsAnswer>('TEAM_TRENDS_RECEIVED');

export interface TeamTrendsState {
  trends: TeamTrendsAnswer | null;
}

const initialState: TeamTrendsState = { trends: null };

export const teamTrendsReducer = createReducer(initialState, (builder) => {
  builder.addCase(TEAM_TRENDS_RECEIVED, (state, { payload }) => {
    state.trends = payload;
  });
});
