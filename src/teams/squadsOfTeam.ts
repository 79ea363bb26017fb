import { translate } from '@/i18n/translate';
import type { Squad, Team } from './Team';

/** The squad id of the whole team, which stands among its squads. */
export const WHOLE_TEAM = -1;

/** The team's squads without the whole team's entry. */
export const realSquadsOf = <Of extends { squadId: number }>({ squads }: { squads: readonly Of[] }) =>
  squads.filter(({ squadId }) => squadId !== WHOLE_TEAM);

/** The server's count tells of squads that were not understood. */
export const teamHasOneSquad = (team: Pick<Team, 'squads' | 'numberOfSquads'>) =>
  realSquadsOf(team).length === 1 && (team.numberOfSquads ?? 1) === 1;

/** The only squad of a team goes by no name of its own. */
export const squadNameOf = (team: Pick<Team, 'squads' | 'numberOfSquads'>, { squadId, squadName }: Squad) =>
  squadId !== WHOLE_TEAM && teamHasOneSquad(team) ? translate('common.All Players') : squadName;

export const getTeamBySquadId = <Of extends Pick<Team, 'squads'>>(teams: readonly Of[], squadId: number) =>
  teams.find(({ squads }) => squads.some((squad) => squad.squadId === squadId));

/** True when the user is in this team, as its owner or as a member. */
export const isPlayerInTeam = (runvikTeamId: number, teams: readonly Pick<Team, 'runvikTeamId'>[]) =>
  teams.some((team) => team.runvikTeamId === runvikTeamId);

export const getPlayerOwnedTeam = <Of extends { ownedByUser: boolean }>(teams: readonly Of[]) =>
  teams.find(({ ownedByUser }) => ownedByUser);
