/** The player's details that a row of the squad's list passes to the screens that it opens. */
export interface SquadPlayerRef {
  playerId: number;
  playerName: string;
  avatarUrl?: string;
  position?: string;
  /** Years. */
  age?: number;
  canRemoveFromTeam: boolean;
  /** A private teammate shows the others no more than name and position. */
  canNotViewUser: boolean;
}
