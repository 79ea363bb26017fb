/** A squad's day, or the part of it that the coach's filter selects. */
export interface SquadDayProps {
  squadId: number;
  /** Unix seconds. */
  dayStartTimestamp: number;
  coachSessionFilterId?: number;
  /** The title of the day's session. */
  sessionDetail: string;
  /** The score or the minutes beside the title. */
  extraDetail: string;
}

export interface UnsyncedPlayer {
  playerID: number;
  userID?: number;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    squadSessionDetails: SquadDayProps;
    unsyncedPlayers: { squadId: number; unsyncedPlayerDetails: readonly UnsyncedPlayer[] };
  }
}
