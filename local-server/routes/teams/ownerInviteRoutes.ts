import * as v from 'valibot';
import {
  DELETE_TEAM_INVITE,
  INVITE_PLAYERS_TO_TEAM,
  RESEND_TEAM_INVITE,
  TEAM_ACCEPT_JOIN_REQUEST,
  TEAM_REJECT_JOIN_REQUEST,
} from '@/core/api/endpoints';
import { maybe, numeric } from '@/core/data/schemas';
import { sendTeamPush } from '../../Attention';
import { defaultSquadIdOf, type Invite, type Team, teamsOf } from '../../Teams';
import { appAddress } from '../account/appAddress';
import type { RequestContext } from '../playerRequests';
import { type RouteModule, route, textOf } from '../RouteModule';
import { sendNotFound, withOwnTeam } from './withOwnTeam';

const Invitation = v.object({ emailsToInvite: v.array(v.string()), squadId: maybe(numeric) });

/** An owner's invitations and the requests to join. */
export const ownerInviteRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);
  const pendingIdIn = ({ request: { params, body } }: RequestContext) =>
    Number(textOf(params, 'runvikTeamUserId') || textOf(body, 'runvikTeamUserId'));

  const sendInvite = ({ teamName }: Team, { email, inviteToken }: Invite, { request }: RequestContext) =>
    state.send({
      to: email,
      subject: `Join ${teamName}`,
      content: `${appAddress(request)}teaminvite/${inviteToken}`,
    });

  server.post(
    route(INVITE_PLAYERS_TO_TEAM),
    withOwnTeam(state, (team, context) => {
      const { emailsToInvite, squadId = defaultSquadIdOf(team) } = v.parse(Invitation, context.request.body);
      for (const email of emailsToInvite) {
        sendInvite(team, teams.invite(team, email, squadId), context);
      }
      return {};
    }),
  );
  server.post(
    route(RESEND_TEAM_INVITE),
    withOwnTeam(state, (team, context) => {
      const invite = team.invites.find(({ runvikTeamUserId }) => runvikTeamUserId === pendingIdIn(context));
      if (!invite) {
        return sendNotFound(context, 'The invitation has been answered');
      }
      sendInvite(team, invite, context);
      return {};
    }),
  );
  server.delete(
    route(DELETE_TEAM_INVITE),
    withOwnTeam(state, (team, context) => {
      team.invites = team.invites.filter(({ runvikTeamUserId }) => runvikTeamUserId !== pendingIdIn(context));
      return {};
    }),
  );
  for (const path of [TEAM_ACCEPT_JOIN_REQUEST, TEAM_REJECT_JOIN_REQUEST]) {
    server.put(
      route(path),
      withOwnTeam(state, (team, context) => {
        const joinRequest = team.requests.find(
          ({ runvikTeamUserId }) => runvikTeamUserId === pendingIdIn(context),
        );
        if (!joinRequest) {
          return sendNotFound(context, 'The request has been answered');
        }
        team.requests = team.requests.filter((other) => other !== joinRequest);
        if (path === TEAM_ACCEPT_JOIN_REQUEST) {
          teams.join(team, joinRequest.userId, joinRequest.squadId);
          sendTeamPush(
            state,
            joinRequest.userId,
            `Welcome to ${team.teamName}`,
            'Your request to join was accepted.',
          );
        }
        return {};
      }),
    );
  }
};
