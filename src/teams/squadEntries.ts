import type { Team } from './teamsSlice';

/** A squad to choose, or the user himself beside the squads. */
export interface SquadEntry {
  squadId: number;
  squadName: string;
  /** The second line: the team of a squad. */
  teamName?: string;
  badgeUrl?: string;
  runvikTeamId?: number;
}

/** The whole team among its squads. */
const ALL_PLAYERS = -1;

/** The squads of some teams; one without a badge has its team's. */
export const squadEntries = (teams: readonly Team[]): SquadEntry[] =>
  teams.flatMap(({ runvikTeamId, teamName, badgeUrl, squads }) =>
    squads
      .filter(({ squadId }) => squadId !== ALL_PLAYERS)
      .map((squad) => ({
        squadId: squad.squadId,
        squadName: squad.squadName,
        teamName,
        badgeUrl: squad.badgeUrl || badgeUrl,
        runvikTeamId,
      })),
  );
