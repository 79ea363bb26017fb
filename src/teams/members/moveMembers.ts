import { sendChange } from '@/core/api/changes/sendChange';
import { MOVE_PLAYER_SQUAD, MOVE_PLAYERS_TO_SQUAD, REMOVE_PLAYER_FROM_TEAM } from '@/core/api/endpoints';
import { getTeams } from '@/teams/loadTeams';
import { TEAMS_CHANGED } from '@/teams/teamRequests';

export const movePlayerToSquad = (runvikTeamId: number, squadId: number, playerId: number) =>
  sendChange(
    (api) => api.put(MOVE_PLAYER_SQUAD({ runvikTeamId, squadId, playerId }), undefined, { hasData: true }),
    getTeams,
    TEAMS_CHANGED,
  );

export const movePlayersToSquad = (runvikTeamId: number, squadId: number, playerIds: readonly number[]) => {
  const body = { playerIds: playerIds.map((playerId) => ({ playerId })) };
  return sendChange(
    (api) => api.put(MOVE_PLAYERS_TO_SQUAD({ runvikTeamId, squadId }), body, { hasData: true }),
    getTeams,
    TEAMS_CHANGED,
  );
};

/** The owner removes a member, or a member leaves. */
export const removePlayerFromTeam = (runvikTeamId: number, playerId: number) =>
  sendChange(
    (api) => api.delete(REMOVE_PLAYER_FROM_TEAM({ runvikTeamId, playerId })),
    getTeams,
    TEAMS_CHANGED,
  );
