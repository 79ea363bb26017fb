import type { SquadEntry } from '@/teams/squadEntries';

export interface TeamTrendSquadSelectProps {
  selectedSquadId: number;
  onSquadSelected: (squad: SquadEntry) => void;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    teamTrendSquadSelectScreen: TeamTrendSquadSelectProps;
  }
}
