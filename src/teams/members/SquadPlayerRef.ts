/** The player's details that a row of the squad's list passes to the screens that it opens. */
export interface SquadPlayerRef {
  playerId: number;
  playerName: string;
  avatarUrl?: string;
  position?: string;
  /** In years. Undefined also for a teammate whose profile is private. */
  age?: number;
  canRemoveFromTeam: boolean;
  /** True for a private teammate. The user then sees only their name and position. */
  canNotViewUser: boolean;
}
