import { realSquadsOf, squadNameOf } from './squadsOfTeam';
import type { Team } from './Team';

/** An entry in a list of squads. It can also stand for the user alone, as `PERSONAL_SQUAD_ID`. */
export interface SquadEntry {
  squadId: number;
  squadName: string;
  /** The second line: the team of a squad. */
  teamName?: string;
  badgeUrl?: string;
  runvikTeamId?: number;
}

/** The squads of the given teams. A squad without a badge gets its team's. */
export const squadEntries = (teams: readonly Team[]): SquadEntry[] =>
  teams.flatMap((team) =>
    realSquadsOf(team).map((squad) => ({
      squadId: squad.squadId,
      squadName: squadNameOf(team, squad),
      teamName: team.teamName,
      badgeUrl: squad.badgeUrl || team.badgeUrl,
      runvikTeamId: team.runvikTeamId,
    })),
  );
