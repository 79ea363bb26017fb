import type { PitchPositionResult } from './sessionSetupSlice';
import type { FocusEvents } from './setupAnalytics';

/** The session to set up, and from where the set-up was opened. A missing flag means false. */
export interface SessionSetupProps {
  sessionId: number;
  /** True if the session was set up before. */
  isEditExisting?: boolean;
  inSyncedSessionsFlow?: boolean;
  isCalendarFlow?: boolean;
  /** True if the set-up was opened right after a sync that brought one session. */
  isHomeFlow?: boolean;
  isSessionDetailsFlow?: boolean;
}

/** The scenes' properties. All other data of the steps is in the form and the `sessionSetup` slice. */
declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionSetup: SessionSetupProps;
    sessionSetupPitchPositioner: { focusEvents: FocusEvents };
    sessionSetupNextSession: { focusEvents: FocusEvents; pitchDetailsResult: PitchPositionResult | null };
  }
}
