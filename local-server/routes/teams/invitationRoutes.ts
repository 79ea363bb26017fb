import * as v from 'valibot';
import { TEAM_INVITE, TEAM_INVITE_INFO, TRACK_SQUAD_INVITE_CHANNEL } from '@/core/api/endpoints';
import { flag } from '@/core/data/schemas';
import { sendTeamPush } from '../../Attention';
import { teamsOf } from '../../Teams';
import { withWriteAccess } from '../playerRequests';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';
import { teamBadge } from './teamPictures';

const Privacy = v.object({ isPrivate: flag });

/** Following an invitation link and answering it. */
export const invitationRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);
  const invitationIn = (params: unknown) => teams.findInvitation(textOf(params, 'inviteToken'));

  server.get(
    route(TEAM_INVITE_INFO),
    withAccount(state, (account, request, reply) => {
      const invitation = invitationIn(request.params);
      if (!invitation) {
        return reply.status(404).send({ message: 'The invitation has expired' });
      }
      const { team, squad, personalInvite } = invitation;
      return {
        runvikTeamId: team.runvikTeamId,
        teamName: team.teamName,
        teamBadgeUrl: teamBadge(request, team),
        squadId: squad.squadId,
        squadName: squad.squadName,
        numberOfSquads: team.squads.length,
        isPublicToken: !personalInvite,
        needCoachApproval: squad.needCoachApproval ? '1' : '0',
        userAlreadyUsedPublicToken: team.requests.some(({ userId }) => userId === account.userId),
      };
    }),
  );
  server.put(
    route(TEAM_INVITE),
    withWriteAccess(state, ({ account, request, reply }) => {
      const invitation = invitationIn(request.params);
      if (!invitation) {
        return reply.status(404).send({ message: 'The invitation has expired' });
      }
      const { team, squad, personalInvite } = invitation;
      account.isTeamPrivate = v.parse(Privacy, request.body).isPrivate;
      if (!personalInvite && squad.needCoachApproval) {
        teams.askToJoin(team, account.userId, squad.squadId);
        sendTeamPush(
          state,
          team.userId,
          team.teamName,
          `${account.firstName} ${account.lastName} would like to join.`,
        );
      } else {
        team.invites = team.invites.filter((other) => other !== personalInvite);
        teams.join(team, account.userId, squad.squadId);
        sendTeamPush(
          state,
          team.userId,
          team.teamName,
          `${account.firstName} ${account.lastName} has joined.`,
        );
      }
      return {};
    }),
  );
  server.delete(
    route(TEAM_INVITE),
    withWriteAccess(state, ({ request: { params } }) => {
      const invitation = invitationIn(params);
      if (invitation) {
        invitation.team.invites = invitation.team.invites.filter(
          (invite) => invite !== invitation.personalInvite,
        );
      }
      return {};
    }),
  );
  server.put(
    route(TRACK_SQUAD_INVITE_CHANNEL),
    withAccount(state, () => ({})),
  );
};
