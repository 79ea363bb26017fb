import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { getPlayerOwnedTeam, realSquadsOf, teamHasOneSquad, WHOLE_TEAM } from './squadsOfTeam';
import type { Team } from './Team';
import type { TeamsAnswer } from './TeamsAnswer';

export interface TeamSelection {
  runvikTeamId: number;
  /** `WHOLE_TEAM` for all players of the team. */
  squadId: number;
}

export interface TeamsState {
  selectedTeamId: number | null;
  selectedSquadId: number | null;
  teamProfileSelected: number;
  teams: Team[];
}

export const TEAMS_RECEIVED = createAction<TeamsAnswer>('TEAMS_RECEIVED');
export const ACTIVE_SQUAD_CHANGED = createAction<TeamSelection>('ACTIVE_SQUAD_CHANGED');
export const UPDATE_TEAM_PROFILE_SELECTED = createAction<0 | 1>('UPDATE_TEAM_PROFILE_SELECTED');
export const TEAM_PRIVACY_UPDATED = createAction<{ runvikTeamId: number; isPrivate: boolean }>(
  'TEAM_PRIVACY_UPDATED',
);

const initialState: TeamsState = {
  selectedTeamId: null,
  selectedSquadId: null,
  teamProfileSelected: 0,
  teams: [],
};

type AnsweredTeam = TeamsAnswer['teams'][number];

/** Moves the players who are in no squad from the whole team's entry to `inactivePlayers`. */
const withoutUnassigned = (team: AnsweredTeam): Team => {
  const inSquads = new Set(
    realSquadsOf(team).flatMap(({ players }) => players.map(({ playerID }) => playerID)),
  );
  const isInSquad = ({ playerID }: { playerID: number }) => inSquads.has(playerID);
  const everybody = team.squads.find(({ squadId }) => squadId === WHOLE_TEAM)?.players ?? [];
  return {
    ...team,
    inactivePlayers: everybody.filter((player) => !isInSquad(player) && !player.hideUser),
    squads: team.squads.map((squad) =>
      squad.squadId === WHOLE_TEAM ? { ...squad, players: squad.players.filter(isInSquad) } : squad,
    ),
  };
};

const squadToShow = (team: AnsweredTeam, wanted?: number) => {
  // The owner of a single squad sees the whole team, with those who are in no squad.
  if (team.ownedByUser && teamHasOneSquad(team)) {
    return WHOLE_TEAM;
  }
  const squad = team.squads.find(({ squadId }) => squadId === wanted) ?? realSquadsOf(team)[0];
  return squad?.squadId ?? WHOLE_TEAM;
};

/** The server's choice while the user has that team and squad, else the first squad of their first team. */
const selectionOf = ({ teams, selectedTeamId, selectedSquadId }: TeamsAnswer) => {
  const chosen = teams.find(
    (team) =>
      team.runvikTeamId === selectedTeamId &&
      (teamHasOneSquad(team) || team.squads.some(({ squadId }) => squadId === selectedSquadId)),
  );
  const team = chosen ?? teams[0];
  return {
    selectedTeamId: team?.runvikTeamId ?? null,
    selectedSquadId: team ? squadToShow(team, chosen && selectedSquadId) : null,
  };
};

export const teamsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(TEAMS_RECEIVED, (state, { payload }) => {
      if (payload.teams.length === 0) {
        // The same state, so that the form for a first team is not drawn again.
        return state.teams.length === 0 ? undefined : initialState;
      }
      const owned = getPlayerOwnedTeam(payload.teams);
      return {
        ...selectionOf(payload),
        teamProfileSelected: payload.teamProfileSelected,
        teams: payload.teams.map((team) =>
          team === owned ? withoutUnassigned(team) : { ...team, inactivePlayers: [] },
        ),
      };
    })
    .addCase(ACTIVE_SQUAD_CHANGED, (state, { payload }) => {
      state.selectedTeamId = payload.runvikTeamId;
      state.selectedSquadId = payload.squadId;
    })
    .addCase(TEAM_PRIVACY_UPDATED, (state, { payload }) => {
      for (const team of state.teams) {
        if (team.runvikTeamId === payload.runvikTeamId) {
          team.isPrivate = payload.isPrivate;
        }
      }
    })
    .addCase(UPDATE_TEAM_PROFILE_SELECTED, (state, { payload }) => {
      state.teamProfileSelected = payload;
    });
});

export const selectActiveTeam = ({ teams: { teams, selectedTeamId } }: RootState) =>
  teams.find(({ runvikTeamId }) => runvikTeamId === selectedTeamId);

export const selectActiveSquad = (state: RootState) =>
  selectActiveTeam(state)?.squads.find(({ squadId }) => squadId === state.teams.selectedSquadId);

/** The profile tab shows the team and not the player. */
export const selectIsTeamShown = ({ teams }: RootState) => teams.teamProfileSelected === 1;
