import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { realSquadsOf, WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Squad, Team } from '@/teams/Team';

/** Whose link lets people in: the shown squad, or for the whole team its default squad. */
export const squadToJoin = (team: Team, selectedSquadId: number | null) => {
  const squads = realSquadsOf(team);
  return selectedSquadId === null || selectedSquadId === WHOLE_TEAM
    ? (squads.find(({ isDefaultSquad }) => isDefaultSquad) ?? squads[0])
    : squads.find(({ squadId }) => squadId === selectedSquadId);
};

export const inviteLinkOf = ({ shortInviteLink, inviteToken }: Squad) =>
  shortInviteLink || `${BASE_URL}/teams/invite/${inviteToken}`;
