import { realSquadsOf, squadNameOf } from './squadsOfTeam';
import type { Team } from './Team';

/** A squad to choose, or the users themselves beside the squads. */
export interface SquadEntry {
  squadId: number;
  squadName: string;
  /** The second line: the team of a squad. */
  teamName?: string;
  badgeUrl?: string;
  runvikTeamId?: number;
}

/** The squads of some teams; one without a badge has its team's. */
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
