import * as v from 'valibot';
import {
  CREATE_SQUAD,
  DELETE_SQUAD,
  MOVE_PLAYER_SQUAD,
  MOVE_PLAYERS_TO_SQUAD,
  REMOVE_PLAYER_FROM_TEAM,
  UPDATE_SQUAD,
} from '@/core/api/endpoints';
import { numeric } from '@/core/data/schemas';
import { sendTeamPush } from '../../Attention';
import { defaultSquadIdOf, teamsOf, WHOLE_TEAM } from '../../Teams';
import { withWriteAccess } from '../playerRequests';
import { type RouteModule, route, textOf } from '../RouteModule';
import { formOf, sendNotFound, squadIn, withOwnTeam } from './withOwnTeam';

const Players = v.object({ playerIds: v.array(v.object({ playerId: numeric })) });

/** A team's squads, and who is in them. */
export const squadRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);
  const userIdOf = (playerId: number) => state.accountOfPlayer(playerId)?.userId ?? 0;

  server.post(
    route(CREATE_SQUAD),
    withOwnTeam(state, (team, context) => {
      const { squadName = '', isSquadPrivate, needCoachApproval } = formOf(context).fields;
      const { squadId } = teams.addSquad(team, squadName, {
        isPrivate: isSquadPrivate === '1',
        needCoachApproval: needCoachApproval === '1',
      });
      return { squadId };
    }),
  );
  server.post(
    route(UPDATE_SQUAD),
    withOwnTeam(state, (team, context) => {
      const squad = squadIn(team, context);
      if (!squad) {
        return sendNotFound(context, 'The squad is gone');
      }
      const { squadName, isSquadPrivate, needCoachApproval } = formOf(context).fields;
      squad.squadName = squadName ?? squad.squadName;
      squad.isPrivate = isSquadPrivate === '1';
      squad.needCoachApproval = needCoachApproval === '1';
      return {};
    }),
  );
  server.delete(
    route(DELETE_SQUAD),
    withOwnTeam(state, (team, context) => {
      const squad = squadIn(team, context);
      if (!squad || squad.squadId === defaultSquadIdOf(team)) {
        return sendNotFound(context, 'There is no such squad to delete');
      }
      teams.deleteSquad(team, squad.squadId);
      return {};
    }),
  );
  server.put(
    route(MOVE_PLAYER_SQUAD),
    withOwnTeam(state, (team, context) => {
      const squad = squadIn(team, context);
      if (!squad) {
        return sendNotFound(context, 'The squad is gone');
      }
      teams.move(team, squad.squadId, [userIdOf(Number(textOf(context.request.params, 'playerId')))]);
      return {};
    }),
  );
  server.put(
    route(MOVE_PLAYERS_TO_SQUAD),
    withOwnTeam(state, (team, context) => {
      const { playerIds } = v.parse(Players, context.request.body);
      const userIds = playerIds.map(({ playerId }) => userIdOf(playerId));
      const squadId = Number(textOf(context.request.params, 'squadId'));
      if (squadId !== WHOLE_TEAM && !squadIn(team, context)) {
        return sendNotFound(context, 'The squad is gone');
      }
      teams.move(team, squadId, userIds);
      return {};
    }),
  );
  server.delete(
    route(REMOVE_PLAYER_FROM_TEAM),
    withWriteAccess(state, (context) => {
      const { account, request, reply } = context;
      const team = teams.find(Number(textOf(request.params, 'runvikTeamId')));
      if (!team) {
        return sendNotFound(context, 'The team is gone');
      }
      const userId = userIdOf(Number(textOf(request.params, 'playerId')));
      const isOwner = team.userId === account.userId;
      // Players may leave, and the owner may remove them. Owners can't leave their team, only delete it.
      if (userId === team.userId || !(isOwner || userId === account.userId)) {
        return reply.status(403).send({ message: 'You cannot remove this player' });
      }
      teams.leave(team, userId);
      if (isOwner) {
        sendTeamPush(state, userId, team.teamName, 'You are no longer in this team.');
      }
      return {};
    }),
  );
};
