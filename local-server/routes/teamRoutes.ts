import * as v from 'valibot';
import {
  CREATE_SQUAD,
  DELETE_SQUAD,
  DELETE_TEAM,
  DELETE_TEAM_INVITE,
  INVITE_PLAYERS_TO_TEAM,
  MOVE_PLAYER_SQUAD,
  MOVE_PLAYERS_TO_SQUAD,
  REMOVE_PLAYER_FROM_TEAM,
  RESEND_TEAM_INVITE,
  SELECT_SQUAD,
  TEAM_ACCEPT_JOIN_REQUEST,
  TEAM_INVITE,
  TEAM_INVITE_INFO,
  TEAM_PRIVACY,
  TEAM_REJECT_JOIN_REQUEST,
  TEAMS,
  TRACK_SQUAD_INVITE_CHANNEL,
  UPDATE_SQUAD,
  UPDATE_TEAM,
  USER_PRIVACY,
} from '@/core/api/endpoints';
import { flag, maybe, numeric } from '@/core/data/readers';
import { tellOfTeam } from '../Attention';
import { readForm } from '../fileOfForm';
import { profileOf } from '../Profiles';
import type { ServerState } from '../ServerState';
import { defaultSquadIdOf, type Invite, type Team, teamsOf, WHOLE_TEAM } from '../Teams';
import { appAddress } from './account/appAddress';
import { type Asker, changing } from './playerRequests';
import { type RouteModule, route, signedIn, textOf } from './RouteModule';
import { teamAnswerOf } from './teamAnswers';
import { teamBadge, teamPictureRoutes } from './teamPictures';

const Players = v.object({ playerIds: v.array(v.object({ playerId: numeric })) });
const Invitation = v.object({ emailsToInvite: v.array(v.string()), squadId: maybe(numeric) });
const Privacy = v.object({ isPrivate: flag });

/** Only its owner changes a team; it stands in the path or in the body. */
const ofOwnTeam = (state: ServerState, answer: (team: Team, asker: Asker) => unknown) =>
  changing(state, (asker) => {
    const { account, request, reply } = asker;
    const id = textOf(request.params, 'runvikTeamId') || textOf(request.body, 'runvikTeamId');
    const team = teamsOf(state).find(Number(id));
    if (!team) {
      return refuse(asker, 'The team is gone');
    }
    return team.userId === account.userId
      ? answer(team, asker)
      : reply.status(403).send({ message: 'Only the owner of a team can do this' });
  });

const squadIn = ({ squads }: Team, { request }: Asker) =>
  squads.find(({ squadId }) => squadId === Number(textOf(request.params, 'squadId')));

const formOf = ({ request: { body, headers } }: Asker) => readForm(body, headers['content-type']);

const refuse = ({ reply }: Asker, message: string) => reply.status(404).send({ message });

const teamRecordRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);

  server.get(
    route(TEAMS),
    signedIn(state, (account, request) => {
      const selection = teams.selectionOf(account);
      return {
        teams: teams.of(account).map((team) => teamAnswerOf(state, team, { account, request })),
        selectedTeamId: selection?.runvikTeamId,
        selectedSquadId: selection?.squadId,
        teamProfileSelected: profileOf(state, account).isTeamShown ? '1' : '0',
      };
    }),
  );
  server.post(
    route(TEAMS),
    changing(state, (asker) => {
      const { fields, file } = formOf(asker);
      const { runvikTeamId } = teams.create(asker.account, fields.teamName ?? '', { badge: file?.bytes });
      return { runvikTeamId };
    }),
  );
  server.post(
    route(UPDATE_TEAM),
    ofOwnTeam(state, (team, asker) => {
      const { fields, file } = formOf(asker);
      team.teamName = fields.teamName ?? team.teamName;
      team.badge = file?.bytes ?? (fields.removeBadge ? null : team.badge);
      return {};
    }),
  );
  server.delete(
    route(DELETE_TEAM),
    ofOwnTeam(state, (team) => {
      teams.delete(team);
      for (const { userId } of team.members.filter((member) => member.userId !== team.userId)) {
        tellOfTeam(state, userId, team.teamName, 'Your coach has deleted the team.');
      }
      return {};
    }),
  );
  server.patch(
    route(TEAM_PRIVACY),
    ofOwnTeam(state, (team, { request }) => {
      team.isPrivate = v.parse(Privacy, request.body).isPrivate;
      return {};
    }),
  );
  server.patch(
    route(USER_PRIVACY),
    changing(state, ({ account, request }) => {
      account.isTeamPrivate = v.parse(Privacy, request.body).isPrivate;
      return {};
    }),
  );
  server.put(
    route(SELECT_SQUAD),
    signedIn(state, (account, { params }) => {
      const [runvikTeamId, squadId] = [textOf(params, 'runvikTeamId'), textOf(params, 'squadId')].map(Number);
      teams.select(account, { runvikTeamId: runvikTeamId ?? 0, squadId: squadId ?? WHOLE_TEAM });
      return {};
    }),
  );
};

const squadRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);
  const userIdOf = (playerId: number) =>
    state.accounts.find((account) => account.playerId === playerId)?.userId ?? 0;

  server.post(
    route(CREATE_SQUAD),
    ofOwnTeam(state, (team, asker) => {
      const { squadName = '', isSquadPrivate, needCoachApproval } = formOf(asker).fields;
      const { squadId } = teams.addSquad(team, squadName, {
        isPrivate: isSquadPrivate === '1',
        needCoachApproval: needCoachApproval === '1',
      });
      return { squadId };
    }),
  );
  server.post(
    route(UPDATE_SQUAD),
    ofOwnTeam(state, (team, asker) => {
      const squad = squadIn(team, asker);
      if (!squad) {
        return refuse(asker, 'The squad is gone');
      }
      const { squadName, isSquadPrivate, needCoachApproval } = formOf(asker).fields;
      squad.squadName = squadName ?? squad.squadName;
      squad.isPrivate = isSquadPrivate === '1';
      squad.needCoachApproval = needCoachApproval === '1';
      return {};
    }),
  );
  server.delete(
    route(DELETE_SQUAD),
    ofOwnTeam(state, (team, asker) => {
      const squad = squadIn(team, asker);
      if (!squad || squad.squadId === defaultSquadIdOf(team)) {
        return refuse(asker, 'There is no such squad to delete');
      }
      teams.deleteSquad(team, squad.squadId);
      return {};
    }),
  );
  server.put(
    route(MOVE_PLAYER_SQUAD),
    ofOwnTeam(state, (team, asker) => {
      const squad = squadIn(team, asker);
      if (!squad) {
        return refuse(asker, 'The squad is gone');
      }
      teams.move(team, squad.squadId, [userIdOf(Number(textOf(asker.request.params, 'playerId')))]);
      return {};
    }),
  );
  server.put(
    route(MOVE_PLAYERS_TO_SQUAD),
    ofOwnTeam(state, (team, asker) => {
      const { playerIds } = v.parse(Players, asker.request.body);
      const userIds = playerIds.map(({ playerId }) => userIdOf(playerId));
      const squadId = Number(textOf(asker.request.params, 'squadId'));
      if (squadId !== WHOLE_TEAM && !squadIn(team, asker)) {
        return refuse(asker, 'The squad is gone');
      }
      teams.move(team, squadId, userIds);
      return {};
    }),
  );
  server.delete(
    route(REMOVE_PLAYER_FROM_TEAM),
    changing(state, (asker) => {
      const { account, request, reply } = asker;
      const team = teams.find(Number(textOf(request.params, 'runvikTeamId')));
      const userId = userIdOf(Number(textOf(request.params, 'playerId')));
      const isOwner = team?.userId === account.userId;
      // Players may leave, and the owner may remove them; owners themselves can only delete it.
      if (!team || userId === team.userId || !(isOwner || userId === account.userId)) {
        return reply.status(403).send({ message: 'You cannot remove this player' });
      }
      teams.leave(team, userId);
      if (isOwner) {
        tellOfTeam(state, userId, team.teamName, 'You are no longer in this team.');
      }
      return {};
    }),
  );
};

/** An owner's invitations and the requests to join. */
const ownerInviteRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);
  const waitingIdIn = ({ request: { params, body } }: Asker) =>
    Number(textOf(params, 'runvikTeamUserId') || textOf(body, 'runvikTeamUserId'));

  const sendInvite = ({ teamName }: Team, { email, inviteToken }: Invite, { request }: Asker) =>
    state.send({
      to: email,
      subject: `Join ${teamName}`,
      content: `${appAddress(request)}teaminvite/${inviteToken}`,
    });

  server.post(
    route(INVITE_PLAYERS_TO_TEAM),
    ofOwnTeam(state, (team, asker) => {
      const { emailsToInvite, squadId = defaultSquadIdOf(team) } = v.parse(Invitation, asker.request.body);
      for (const email of emailsToInvite) {
        sendInvite(team, teams.invite(team, email, squadId), asker);
      }
      return {};
    }),
  );
  server.post(
    route(RESEND_TEAM_INVITE),
    ofOwnTeam(state, (team, asker) => {
      const invite = team.invites.find(({ runvikTeamUserId }) => runvikTeamUserId === waitingIdIn(asker));
      if (!invite) {
        return refuse(asker, 'The invitation has been answered');
      }
      sendInvite(team, invite, asker);
      return {};
    }),
  );
  server.delete(
    route(DELETE_TEAM_INVITE),
    ofOwnTeam(state, (team, asker) => {
      team.invites = team.invites.filter(({ runvikTeamUserId }) => runvikTeamUserId !== waitingIdIn(asker));
      return {};
    }),
  );
  for (const path of [TEAM_ACCEPT_JOIN_REQUEST, TEAM_REJECT_JOIN_REQUEST]) {
    server.put(
      route(path),
      ofOwnTeam(state, (team, asker) => {
        const request = team.requests.find(({ runvikTeamUserId }) => runvikTeamUserId === waitingIdIn(asker));
        if (!request) {
          return refuse(asker, 'The request has been answered');
        }
        team.requests = team.requests.filter((other) => other !== request);
        if (path === TEAM_ACCEPT_JOIN_REQUEST) {
          teams.join(team, request.userId, request.squadId);
          tellOfTeam(
            state,
            request.userId,
            `Welcome to ${team.teamName}`,
            'Your request to join was accepted.',
          );
        }
        return {};
      }),
    );
  }
};

/** Following an invitation link and answering it. */
const invitationRoutes: RouteModule = (server, state) => {
  const teams = teamsOf(state);
  const invitationIn = (params: unknown) => teams.findInvitation(textOf(params, 'inviteToken'));

  server.get(
    route(TEAM_INVITE_INFO),
    signedIn(state, (account, request, reply) => {
      const invitation = invitationIn(request.params);
      if (!invitation) {
        return reply.status(404).send({ message: 'The invitation has expired' });
      }
      const { team, squad, invite } = invitation;
      return {
        runvikTeamId: team.runvikTeamId,
        teamName: team.teamName,
        teamBadgeUrl: teamBadge(request, team),
        squadId: squad.squadId,
        squadName: squad.squadName,
        numberOfSquads: team.squads.length,
        isPublicToken: !invite,
        needCoachApproval: squad.needCoachApproval ? '1' : '0',
        userAlreadyUsedPublicToken: team.requests.some(({ userId }) => userId === account.userId),
      };
    }),
  );
  server.put(
    route(TEAM_INVITE),
    changing(state, ({ account, request, reply }) => {
      const invitation = invitationIn(request.params);
      if (!invitation) {
        return reply.status(404).send({ message: 'The invitation has expired' });
      }
      const { team, squad, invite } = invitation;
      account.isTeamPrivate = v.parse(Privacy, request.body).isPrivate;
      if (!invite && squad.needCoachApproval) {
        teams.askToJoin(team, account.userId, squad.squadId);
        tellOfTeam(
          state,
          team.userId,
          team.teamName,
          `${account.firstName} ${account.lastName} would like to join.`,
        );
      } else {
        team.invites = team.invites.filter((other) => other !== invite);
        teams.join(team, account.userId, squad.squadId);
        tellOfTeam(state, team.userId, team.teamName, `${account.firstName} ${account.lastName} has joined.`);
      }
      return {};
    }),
  );
  server.delete(
    route(TEAM_INVITE),
    changing(state, ({ request: { params } }) => {
      const invitation = invitationIn(params);
      if (invitation) {
        invitation.team.invites = invitation.team.invites.filter((invite) => invite !== invitation.invite);
      }
      return {};
    }),
  );
  server.put(
    route(TRACK_SQUAD_INVITE_CHANNEL),
    signedIn(state, () => ({})),
  );
};

/** Teams with their squads, players and invitations. */
export const teamRoutes: RouteModule = (server, state) => {
  for (const addRoutes of [
    teamRecordRoutes,
    squadRoutes,
    ownerInviteRoutes,
    invitationRoutes,
    teamPictureRoutes,
  ]) {
    addRoutes(server, state);
  }
};
