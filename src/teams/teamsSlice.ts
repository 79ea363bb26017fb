import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { SELECT_SQUAD, UPDATE_PROFILE_SCREEN_MODE } from '@/core/api/endpoints';
import { selectIsManaged } from '@/core/user/userDataSlice';
import {
  getPlayerOwnedTeam,
  getTeamBySquadId,
  isPlayerInTeam,
  playsElsewhere,
  realSquadsOf,
  squadSeenBy,
  teamHasOneSquad,
  WHOLE_TEAM,
} from './squadsOfTeam';
import type { Team, TeamAnswer } from './Team';
import type { TeamsAnswer } from './TeamsAnswer';

export interface TeamSelection {
  runvikTeamId: number;
  /** `WHOLE_TEAM` for all players of the team. */
  squadId: number;
}

export interface TeamsState {
  selectedTeamId: number | null;
  selectedSquadId: number | null;
  /** 1 when the profile tab shows the team, 0 for the player's own profile. */
  teamProfileSelected: number;
  teams: Team[];
  /** False while teams or squads may be missing, because they have not arrived yet or could not be read. */
  areTeamsComplete: boolean;
  /** What the user has chosen on this phone. Until the sign-out it outranks whatever the server remembers. */
  chosen: { squad?: TeamSelection; mode?: 0 | 1 };
  /** The paths to which these choices are sent, until the server has accepted or refused them. */
  unsentChoices: { squad?: string; mode?: string };
}

/** `playerId` is the player to whom the teams belong. */
export const TEAMS_RECEIVED = createAction<TeamsAnswer & { playerId: number | null }>('TEAMS_RECEIVED');
export const ACTIVE_SQUAD_CHANGED = createAction<TeamSelection>('ACTIVE_SQUAD_CHANGED');
export const UPDATE_TEAM_PROFILE_SELECTED = createAction<0 | 1>('UPDATE_TEAM_PROFILE_SELECTED');
/** The server has accepted or refused the choice that was sent to this path. */
export const CHOICE_TOLD = createAction<string>('CHOICE_TOLD');
export const TEAM_PRIVACY_UPDATED = createAction<{ runvikTeamId: number; isPrivate: boolean }>(
  'TEAM_PRIVACY_UPDATED',
);

const initialState: TeamsState = {
  selectedTeamId: null,
  selectedSquadId: null,
  teamProfileSelected: 0,
  teams: [],
  areTeamsComplete: false,
  chosen: {},
  unsentChoices: {},
};

/** Moves the players who are in no squad from the whole team's entry to `inactivePlayers`. */
const withInactivePlayers = (team: TeamAnswer): Team => {
  if (team.hasGaps || realSquadsOf(team).some(({ hasGaps }) => hasGaps)) {
    // Some squads or players could not be read, so a player who seems to be in no squad may be in one.
    return { ...team, inactivePlayers: [] };
  }
  const squadPlayerIds = new Set(
    realSquadsOf(team).flatMap(({ players }) => players.map(({ playerID }) => playerID)),
  );
  const isInSquad = ({ playerID }: { playerID: number }) => squadPlayerIds.has(playerID);
  const allPlayers = team.squads.find(({ squadId }) => squadId === WHOLE_TEAM)?.players ?? [];
  return {
    ...team,
    inactivePlayers: allPlayers.filter((player) => !isInSquad(player) && !player.hideUser),
    squads: team.squads.map((squad) =>
      squad.squadId === WHOLE_TEAM ? { ...squad, players: squad.players.filter(isInSquad) } : squad,
    ),
  };
};

/** The team that contains a wanted squad. If the team has only one squad, any squad id will do. */
const findTeam = (teams: readonly TeamAnswer[], { runvikTeamId, squadId }: Partial<TeamSelection>) =>
  teams.find(
    (team) =>
      team.runvikTeamId === runvikTeamId &&
      (teamHasOneSquad(team) || team.squads.some((squad) => squad.squadId === squadId)),
  );

/** The squad that was chosen on this phone, else the one that the server remembers, else one of the first team. */
const selectionOf = (
  playerId: number | null,
  teams: readonly TeamAnswer[],
  chosen: TeamSelection | undefined,
  remembered: Partial<TeamSelection>,
) => {
  const selection = [chosen, remembered].find((candidate) => candidate && findTeam(teams, candidate));
  const team = selection ? findTeam(teams, selection) : teams[0];
  if (!team) {
    return { selectedTeamId: null, selectedSquadId: null };
  }
  // The server may remember a squad from which the player has been moved since.
  const isOutdated = selection === remembered && playsElsewhere(playerId, team, selection?.squadId);
  const squad = squadSeenBy(playerId, team, isOutdated ? null : selection?.squadId);
  return { selectedTeamId: team.runvikTeamId, selectedSquadId: squad?.squadId ?? WHOLE_TEAM };
};

export const teamsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(TEAMS_RECEIVED, (state, { payload }) => {
      if (payload.teams.length === 0) {
        if (state.selectedTeamId !== null) {
          return { ...initialState, areTeamsComplete: true };
        }
        // Otherwise the state stays the same object, so that the form for a first team is not drawn again.
        state.areTeamsComplete = true;
        return undefined;
      }
      const owned = getPlayerOwnedTeam(payload.teams);
      const remembered = { runvikTeamId: payload.selectedTeamId, squadId: payload.selectedSquadId };
      return {
        ...state,
        ...selectionOf(payload.playerId, payload.teams, state.chosen.squad, remembered),
        teamProfileSelected: state.chosen.mode ?? payload.teamProfileSelected,
        areTeamsComplete: payload.areTeamsComplete,
        teams: payload.teams.map((team) =>
          team === owned ? withInactivePlayers(team) : { ...team, inactivePlayers: [] },
        ),
      };
    })
    .addCase(ACTIVE_SQUAD_CHANGED, (state, { payload }) => {
      state.selectedTeamId = payload.runvikTeamId;
      state.selectedSquadId = payload.squadId;
      state.chosen.squad = payload;
      state.unsentChoices.squad = SELECT_SQUAD(payload);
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
      state.chosen.mode = payload;
      state.unsentChoices.mode = UPDATE_PROFILE_SCREEN_MODE({ isTeamSelected: payload });
    })
    .addCase(CHOICE_TOLD, ({ unsentChoices }, { payload }) => {
      if (unsentChoices.squad === payload) {
        delete unsentChoices.squad;
      }
      if (unsentChoices.mode === payload) {
        delete unsentChoices.mode;
      }
    });
});

export const selectActiveTeam = ({ teams: { teams, selectedTeamId } }: RootState) =>
  teams.find(({ runvikTeamId }) => runvikTeamId === selectedTeamId);

export const selectActiveSquad = (state: RootState) =>
  selectActiveTeam(state)?.squads.find(({ squadId }) => squadId === state.teams.selectedSquadId);

/** Managed players can join a team, but not create one: without a team there is nothing to show them. */
export const selectHasTeamProfile = (state: RootState) =>
  !selectIsManaged(state) || state.teams.teams.length > 0;

/** True while the profile tab shows the team instead of the player. */
export const selectIsTeamShown = (state: RootState) =>
  state.teams.teamProfileSelected === 1 && selectHasTeamProfile(state);

/**
 * Whether a team was deleted, or the user is no longer in it. A selected team that is missing does not count as gone:
 * it is new, and could not be loaded yet.
 */
export const selectIsTeamGone =
  (runvikTeamId: number) =>
  ({ teams: { teams, areTeamsComplete, selectedTeamId } }: RootState) =>
    areTeamsComplete && runvikTeamId !== selectedTeamId && !isPlayerInTeam(runvikTeamId, teams);

/**
 * Whether a squad is gone, alone or with its team. As with teams, a selected one that is missing counts as
 * new.
 */
export const selectIsSquadGone =
  (squadId: number) =>
  ({ teams: { teams, areTeamsComplete, selectedSquadId } }: RootState) =>
    areTeamsComplete && squadId !== selectedSquadId && !getTeamBySquadId(teams, squadId);
