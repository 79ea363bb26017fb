/** A day with something on it, as the server tells it. */
export interface ServerSessionDay {
  /** Unix seconds. */
  dayStart: number;
  /** Not empty when sessions of that day are on the server. */
  uploadedSessionTypes?: string;
}

export interface SessionDay {
  /** The day's key: milliseconds. */
  dayStart: number;
  uploadedSessionTypes: string;
  /** A sync is bringing a session of this day. */
  isSyncing?: boolean;
  /** The session has arrived: the day shows a tick. */
  isSyncComplete?: boolean;
  /** The tick has been shown, or there is none to show. */
  isAnimationComplete?: boolean;
}
