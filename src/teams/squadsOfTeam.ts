import { translate } from '@/i18n/translate';
import type { Team } from './Team';

/** The server lists the whole team as one of its squads, with this id. */
export const WHOLE_TEAM = -1;

/** The team's squads without the whole team's entry. */
export const realSquadsOf = <T extends { squadId: number }>({ squads }: { squads: readonly T[] }) =>
  squads.filter(({ squadId }) => squadId !== WHOLE_TEAM);

export const squadsOfPlayer = (team: Pick<Team, 'squads'>, playerId: number | null) =>
  realSquadsOf(team).filter(({ players }) => players.some(({ playerID }) => playerID === playerId));

/** Whether a player is in another squad of somebody else's team, and not in this one. */
export const playsElsewhere = (
  playerId: number | null,
  team: Pick<Team, 'squads' | 'ownedByUser'>,
  squadId?: number | null,
) => {
  const own = team.ownedByUser ? [] : squadsOfPlayer(team, playerId);
  return own.length > 0 && own.every((squad) => squad.squadId !== squadId);
};

/** `numberOfSquads` also counts squads that could not be read. */
export const teamHasOneSquad = (team: Pick<Team, 'squads' | 'numberOfSquads'>) =>
  realSquadsOf(team).length === 1 && (team.numberOfSquads ?? 1) === 1;

/** The whole team, and a team's only squad, are both called "All Players". */
export const squadNameOf = (
  team: Pick<Team, 'squads' | 'numberOfSquads'> | undefined,
  { squadId, squadName = '' }: { squadId: number; squadName?: string },
) =>
  squadId === WHOLE_TEAM || (team && teamHasOneSquad(team)) ? translate('common.All Players') : squadName;

/**
 * The squad that a user sees in a team: the wanted one if it is there, else the one in which they play, else the first.
 * The owner of a single squad sees the whole team, with those who are in no squad.
 */
export const squadSeenBy = (
  playerId: number | null,
  team: Pick<Team, 'squads' | 'numberOfSquads' | 'ownedByUser'>,
  wantedSquadId?: number | null,
) => {
  const wanted = team.ownedByUser && teamHasOneSquad(team) ? WHOLE_TEAM : wantedSquadId;
  return (
    team.squads.find(({ squadId }) => squadId === wanted) ??
    squadsOfPlayer(team, playerId)[0] ??
    realSquadsOf(team)[0]
  );
};

export const getTeamBySquadId = <T extends Pick<Team, 'squads'>>(teams: readonly T[], squadId: number) =>
  teams.find(({ squads }) => squads.some((squad) => squad.squadId === squadId));

/** True when the user is in this team, as its owner or as a member. */
export const isPlayerInTeam = (runvikTeamId: number, teams: readonly Pick<Team, 'runvikTeamId'>[]) =>
  teams.some((team) => team.runvikTeamId === runvikTeamId);

export const getPlayerOwnedTeam = <T extends { ownedByUser: boolean }>(teams: readonly T[]) =>
  teams.find(({ ownedByUser }) => ownedByUser);
