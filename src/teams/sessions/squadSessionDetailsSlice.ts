import { createReducer } from '@reduxjs/toolkit';

/** What the players of a squad did on one day. */
export interface SquadSessionDetailsState {
  players: unknown[];
}

const initialState: SquadSessionDetailsState = { players: [] };

export const squadSessionDetailsReducer = createReducer(initialState, () => {});
