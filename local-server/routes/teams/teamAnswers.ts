import type { FastifyRequest } from 'fastify';
import { profileOf } from '../../Profiles';
import type { Account, ServerState } from '../../ServerState';
import { dayStartOf } from '../../season/clock';
import { sessionsOf } from '../../season/Sessions';
import { defaultSquadIdOf, type Squad, type Team, teamsOf, WHOLE_TEAM } from '../../Teams';
import { appAddress } from '../account/appAddress';
import { playerPicture, teamBadge } from './teamPictures';

const asDigit = (isOn: boolean) => (isOn ? '1' : '0');

/** The user who asks. An owner gets a longer answer than a player. */
interface Viewer {
  account: Account;
  request: FastifyRequest;
}

/** Counts the days on which anybody of the squad played or trained, without benchmark tests, as in `SquadDays`. */
const statsOf = (state: ServerState, players: readonly Account[]) => {
  const sessions = players
    .flatMap(({ playerId }) => sessionsOf(state).setUpBy(playerId))
    .filter(({ setUp }) => !setUp.isBenchmark);
  const countDays = (isMatch: boolean) =>
    new Set(
      sessions.filter(({ setUp }) => setUp.isMatch === isMatch).map(({ startedAt }) => dayStartOf(startedAt)),
    ).size;
  const [games, trainings] = [countDays(true), countDays(false)];
  return { sessions: games + trainings, games, trainings };
};

const playerAnswerOf = (state: ServerState, player: Account, { account, request }: Viewer) => {
  const { displayName, subPositionID, bornAt } = profileOf(state, player);
  return {
    playerID: player.playerId,
    userId: player.userId,
    displayName,
    mediaUrl: playerPicture(state, request, player),
    subPositionID: subPositionID ?? -1,
    dateBirth: (bornAt ?? 0) / 1000,
    isPrivate: asDigit(player.isTeamPrivate || !teamsOf(state).maySee(account, player.playerId)),
  };
};

const linksTo = ({ inviteToken }: Squad, request: FastifyRequest) => ({
  inviteToken,
  shortInviteLink: `${appAddress(request)}teaminvite/${inviteToken}`,
});

/** The answer about a team. Some parts of it are for the owner only. */
export const teamAnswerOf = (state: ServerState, team: Team, viewer: Viewer) => {
  const { runvikTeamId, teamName, userId, isPrivate, squads, invites, requests } = team;
  const isOwner = userId === viewer.account.userId;
  const entryOf = (squadId: number) => {
    const players = teamsOf(state).playersOf(team, squadId);
    return {
      squadId,
      players: players.map((player) => playerAnswerOf(state, player, viewer)),
      stats: statsOf(state, players),
    };
  };
  return {
    runvikTeamId,
    teamName,
    badgeUrl: teamBadge(viewer.request, team),
    ownedByUser: asDigit(isOwner),
    userId,
    isPrivate: asDigit(isPrivate),
    defaultSquadId: defaultSquadIdOf(team),
    numberOfSquads: squads.length,
    squads: [
      ...(isOwner ? [{ ...entryOf(WHOLE_TEAM), squadName: 'All players' }] : []),
      ...squads.map((squad) => ({
        ...entryOf(squad.squadId),
        squadName: squad.squadName,
        isPrivate: asDigit(squad.isPrivate),
        needCoachApproval: asDigit(squad.needCoachApproval),
        isDefaultSquad: squad.squadId === defaultSquadIdOf(team),
        ...(isOwner && linksTo(squad, viewer.request)),
      })),
    ],
    pendingInvites: isOwner
      ? invites.map(({ email, runvikTeamUserId, squadId }) => ({
          inviteEmail: email,
          runvikTeamUserId,
          squadId,
        }))
      : [],
    pendingRequests: isOwner
      ? requests.map((request) => ({ ...request, email: state.accountOfUser(request.userId)?.email }))
      : [],
  };
};
