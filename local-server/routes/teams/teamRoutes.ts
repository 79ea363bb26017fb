import * as v from 'valibot';
import {
  DELETE_TEAM,
  SELECT_SQUAD,
  TEAM_PRIVACY,
  TEAMS,
  UPDATE_TEAM,
  USER_PRIVACY,
} from '@/core/api/endpoints';
import { flag } from '@/core/data/schemas';
import { sendTeamPush } from '../../Attention';
import { profileOf } from '../../Profiles';
import { teamsOf } from '../../Teams';
import { withWriteAccess } from '../playerRequests';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';
import { teamAnswerOf } from './teamAnswers';
import { formOf, withOwnTeam } from './withOwnTeam';

const Privacy = v.object({ isPrivate: flag });

/** Teams: their name, badge and privacy, and which one a user has selected. */
export const teamRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);

  server.get(
    route(TEAMS),
    withAccount(state, (account, request) => {
      const selection = teams.selectionOf(account);
      return {
        teams: teams.ofUser(account).map((team) => teamAnswerOf(state, team, { account, request })),
        selectedTeamId: selection?.runvikTeamId,
        selectedSquadId: selection?.squadId,
        teamProfileSelected: profileOf(state, account).isTeamShown ? '1' : '0',
      };
    }),
  );
  server.post(
    route(TEAMS),
    withWriteAccess(state, (context) => {
      const { fields, file } = formOf(context);
      const { runvikTeamId } = teams.create(context.account, fields.teamName ?? '', { badge: file?.bytes });
      return { runvikTeamId };
    }),
  );
  server.post(
    route(UPDATE_TEAM),
    withOwnTeam(state, (team, context) => {
      const { fields, file } = formOf(context);
      team.teamName = fields.teamName ?? team.teamName;
      team.badge = file?.bytes ?? (fields.removeBadge ? null : team.badge);
      return {};
    }),
  );
  server.delete(
    route(DELETE_TEAM),
    withOwnTeam(state, (team) => {
      teams.delete(team);
      for (const { userId } of team.members.filter((member) => member.userId !== team.userId)) {
        sendTeamPush(state, userId, team.teamName, 'Your coach has deleted the team.');
      }
      return {};
    }),
  );
  server.patch(
    route(TEAM_PRIVACY),
    withOwnTeam(state, (team, { request }) => {
      team.isPrivate = v.parse(Privacy, request.body).isPrivate;
      return {};
    }),
  );
  server.patch(
    route(USER_PRIVACY),
    withWriteAccess(state, ({ account, request }) => {
      account.isTeamPrivate = v.parse(Privacy, request.body).isPrivate;
      return {};
    }),
  );
  server.put(
    route(SELECT_SQUAD),
    withAccount(state, (account, { params }) => {
      teams.select(account, {
        runvikTeamId: Number(textOf(params, 'runvikTeamId')),
        squadId: Number(textOf(params, 'squadId')),
      });
      return {};
    }),
  );
};
