import { createReducer } from '@reduxjs/toolkit';

/** All sessions of the player. */
export interface SessionListState {
  sessions: unknown[];
}

const initialState: SessionListState = { sessions: [] };

export const sessionListReducer = createReducer(initialState, () => {});
