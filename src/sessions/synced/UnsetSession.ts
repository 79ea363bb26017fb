/** A session that came off the pod and has no type, sport or times yet, as the server lists it. */
export interface ServerUnsetSession {
  deviceSessionID: number;
  /** Milliseconds, a wall-clock time carried as UTC. */
  startTime: number;
  sessionType?: number;
  title?: string;
  isBenchmark?: boolean;
}

export interface UnsetSession extends ServerUnsetSession {
  key: number;
  /** Whether it was set up since the list was loaded. */
  isSetup: boolean;
}
