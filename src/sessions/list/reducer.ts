import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';

/** All sessions of the player. */
export interface SessionListState {
  sessions: unknown[];
}

const initialState: SessionListState = { sessions: [] };

export const sessionListReducer = createReducer(initialState, (builder) => {
  builder.addCase(logoutUserSuccess, () => initialState);
});
