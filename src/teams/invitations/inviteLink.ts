import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { realSquadsOf, WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Squad, Team } from '@/teams/Team';

/** The squad that players join by a link: the selected one or, for the whole team, the default squad. */
export const squadToJoin = (team: Team, selectedSquadId: number | null) => {
  const squads = realSquadsOf(team);
  return selectedSquadId === null || selectedSquadId === WHOLE_TEAM
    ? (squads.find(({ isDefaultSquad }) => isDefaultSquad) ?? squads[0])
    : squads.find(({ squadId }) => squadId === selectedSquadId);
};

export const inviteLinkOf = ({ shortInviteLink, inviteToken }: Squad) =>
  shortInviteLink || `${BASE_URL}/teams/invite/${inviteToken}`;
