import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { flag, listOf, maybe, numeric } from '@/core/data/readers';

const Squad = v.looseObject({
  squadId: numeric,
  squadName: v.string(),
  badgeUrl: maybe(v.string()),
});

/** A team of the user's, as a player or as its coach. */
export const Team = v.looseObject({
  runvikTeamId: numeric,
  teamName: v.string(),
  badgeUrl: maybe(v.string()),
  ownedByUser: flag,
  squads: v.optional(listOf(Squad), []),
});
export type Team = v.InferOutput<typeof Team>;

export const TeamsAnswer = v.object({
  teams: listOf(Team),
  selectedTeamId: maybe(numeric),
  selectedSquadId: maybe(numeric),
  /** 0 for the player's own profile, another whole number for the squads. */
  teamProfileSelected: v.optional(v.fallback(numeric, 0), 0),
});
export type TeamsState = v.InferOutput<typeof TeamsAnswer>;

export const TEAMS_RECEIVED = createAction<TeamsState>('TEAMS_RECEIVED');

const initialState: TeamsState = { teams: [], teamProfileSelected: 0 };

export const teamsReducer = createReducer(initialState, (builder) => {
  builder.addCase(TEAMS_RECEIVED, (_state, { payload }) =>
    payload.teams.length > 0 ? payload : initialState,
  );
});
