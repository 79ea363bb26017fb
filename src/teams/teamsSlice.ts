import { createAction, createReducer } from '@reduxjs/toolkit';

export const TEAMS_RECEIVED = createAction<TeamsState>('TEAMS_RECEIVED');

/** A team as the server sends it. */
export type Team = Readonly<Record<string, unknown>>;

export interface TeamsState {
  teams: Team[];
  selectedTeamId?: number;
  selectedSquadId?: number;
  /** 0 for the player's own profile, another whole number for the squads. */
  teamProfileSelected: number | string;
}

const initialState: TeamsState = { teams: [], teamProfileSelected: 0 };

export const teamsReducer = createReducer(initialState, (builder) => {
  builder.addCase(TEAMS_RECEIVED, (_state, { payload }) =>
    payload.teams.length > 0 ? payload : initialState,
  );
});
