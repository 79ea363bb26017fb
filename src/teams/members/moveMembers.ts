import { MOVE_PLAYER_SQUAD, MOVE_PLAYERS_TO_SQUAD, REMOVE_PLAYER_FROM_TEAM } from '@/core/api/endpoints';
import { withBody } from '@/core/api/withBody';
import { changeTeam } from '@/teams/changeTeam';

export const movePlayerToSquad = (runvikTeamId: number, squadId: number, playerId: number) =>
  changeTeam((api) => withBody(api.put(MOVE_PLAYER_SQUAD({ runvikTeamId, squadId, playerId }))));

export const movePlayersToSquad = (runvikTeamId: number, squadId: number, playerIds: readonly number[]) =>
  changeTeam((api) =>
    withBody(
      api.put(MOVE_PLAYERS_TO_SQUAD({ runvikTeamId, squadId }), {
        playerIds: playerIds.map((playerId) => ({ playerId })),
      }),
    ),
  );

/** The owner removes a member, or a member leaves. */
export const removePlayerFromTeam = (runvikTeamId: number, playerId: number) =>
  changeTeam((api) => api.delete(REMOVE_PLAYER_FROM_TEAM({ runvikTeamId, playerId })));
