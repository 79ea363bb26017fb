import { MOVE_PLAYER_SQUAD, MOVE_PLAYERS_TO_SQUAD, REMOVE_PLAYER_FROM_TEAM } from '@/core/api/endpoints';
import type { RequestOptions } from '@/core/api/transport';
import { changeTeams } from '@/teams/teamRequests';

export const movePlayerToSquad = (runvikTeamId: number, squadId: number, playerId: number) =>
  changeTeams((api) =>
    api.put(MOVE_PLAYER_SQUAD({ runvikTeamId, squadId, playerId }), undefined, { expectsData: true }),
  );

export const movePlayersToSquad = (runvikTeamId: number, squadId: number, playerIds: readonly number[]) => {
  const body = { playerIds: playerIds.map((playerId) => ({ playerId })) };
  return changeTeams((api) =>
    api.put(MOVE_PLAYERS_TO_SQUAD({ runvikTeamId, squadId }), body, { expectsData: true }),
  );
};

/** Used by the owner to remove a member, and by members to leave. */
export const removePlayerFromTeam = (runvikTeamId: number, playerId: number, options?: RequestOptions) =>
  changeTeams((api) => api.delete(REMOVE_PLAYER_FROM_TEAM({ runvikTeamId, playerId }), options));
