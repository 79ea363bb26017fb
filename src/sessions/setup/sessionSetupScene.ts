/** From where the set-up of a session was opened, and of which one. An absent flag is false. */
export interface SessionSetupProps {
  sessionId: number;
  /** It was set up before. */
  isEditExisting?: boolean;
  inSyncedSessionsFlow?: boolean;
  isCalendarFlow?: boolean;
  /** Straight after the sync of one session. */
  isHomeFlow?: boolean;
  isSessionDetailsFlow?: boolean;
  showScheduler?: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionSetup: SessionSetupProps;
  }
}
