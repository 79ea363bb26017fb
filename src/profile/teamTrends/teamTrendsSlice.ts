import { createReducer } from '@reduxjs/toolkit';

/** How the squads develop. */
export interface TeamTrendsState {
  teamTrends: unknown[];
}

const initialState: TeamTrendsState = { teamTrends: [] };

export const teamTrendsReducer = createReducer(initialState, () => {});
