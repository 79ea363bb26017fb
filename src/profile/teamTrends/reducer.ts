import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';

/** How the squads develop. */
export interface TeamTrendsState {
  teamTrends: unknown[];
}

const initialState: TeamTrendsState = { teamTrends: [] };

export const teamTrendsReducer = createReducer(initialState, (builder) => {
  builder.addCase(logoutUserSuccess, () => initialState);
});
