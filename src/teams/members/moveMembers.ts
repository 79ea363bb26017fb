import { withBody } from '@/core/api/answers/withBody';
import { MOVE_PLAYER_SQUAD, MOVE_PLAYERS_TO_SQUAD, REMOVE_PLAYER_FROM_TEAM } from '@/core/api/endpoints';
import { changeTeam } from '@/teams/changeTeam';
import { WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Squad, Team } from '@/teams/Team';
import type { TeamSelection } from '@/teams/teamsSlice';

const isIn = ({ players }: Squad, playerId: number) => players.some(({ playerID }) => playerID === playerId);

/** Whether all of them play in the squad. Where the server puts those who join the whole team, only it knows. */
const areInSquad =
  ({ runvikTeamId, squadId }: TeamSelection, playerIds: readonly number[]) =>
  (teams: readonly Pick<Team, 'runvikTeamId' | 'squads'>[]) => {
    const team = teams.find((candidate) => candidate.runvikTeamId === runvikTeamId);
    const squad = team?.squads.find((candidate) => candidate.squadId === squadId);
    return squadId === WHOLE_TEAM
      ? undefined
      : squad !== undefined && playerIds.every((playerId) => isIn(squad, playerId));
  };

export const movePlayerToSquad = (runvikTeamId: number, squadId: number, playerId: number) =>
  changeTeam((api) => withBody(api.put(MOVE_PLAYER_SQUAD({ runvikTeamId, squadId, playerId }))), {
    isDone: areInSquad({ runvikTeamId, squadId }, [playerId]),
  });

export const movePlayersToSquad = (runvikTeamId: number, squadId: number, playerIds: readonly number[]) =>
  changeTeam(
    (api) =>
      withBody(
        api.put(MOVE_PLAYERS_TO_SQUAD({ runvikTeamId, squadId }), {
          playerIds: playerIds.map((playerId) => ({ playerId })),
        }),
      ),
    { isDone: areInSquad({ runvikTeamId, squadId }, playerIds) },
  );

/** The owner, who sees everybody, removes a member; or a member leaves and no longer sees the team. */
export const removePlayerFromTeam = (runvikTeamId: number, playerId: number) =>
  changeTeam((api) => api.delete(REMOVE_PLAYER_FROM_TEAM({ runvikTeamId, playerId })), {
    isDone: (teams) =>
      !teams.some(
        (team) =>
          team.runvikTeamId === runvikTeamId &&
          (!team.ownedByUser || team.squads.some((squad) => isIn(squad, playerId))),
      ),
  });
