import { createReducer } from '@reduxjs/toolkit';

/** One session's details. */
export interface SessionDetailsState {
  session: Readonly<Record<string, unknown>> | null;
}

const initialState: SessionDetailsState = { session: null };

export const sessionDetailsReducer = createReducer(initialState, () => {});
