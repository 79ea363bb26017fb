import { WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { JoinRequest, PendingInvite, Squad, SquadPlayer, Team } from '@/teams/Team';

export interface MemberSections {
  players: SquadPlayer[];
  /** Players of the team who are in no squad. */
  unassigned: SquadPlayer[];
  requests: JoinRequest[];
  invites: PendingInvite[];
}

/** The parts of a squad's list that match the search. Only the team's owner sees more than the players. */
export const memberSections = (team: Team, { squadId, players }: Squad, search: string): MemberSections => {
  const query = search.trim().toUpperCase();
  const matchesSearch = (text: string) => text.toUpperCase().includes(query);
  const isShown = ({ displayName, hideUser }: SquadPlayer) => !hideUser && matchesSearch(displayName);
  const isWholeTeam = squadId === WHOLE_TEAM;
  const isForSquad = (pending: { squadId?: number }) => isWholeTeam || pending.squadId === squadId;
  const { ownedByUser, inactivePlayers, pendingRequests, pendingInvites } = team;
  return {
    players: players.filter(isShown),
    unassigned: ownedByUser && isWholeTeam ? inactivePlayers.filter(isShown) : [],
    requests: ownedByUser
      ? pendingRequests.filter((request) => isForSquad(request) && matchesSearch(request.email))
      : [],
    invites: ownedByUser
      ? pendingInvites.filter((invite) => isForSquad(invite) && matchesSearch(invite.inviteEmail))
      : [],
  };
};
