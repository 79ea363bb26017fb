import type { PitchPositionResult } from './sessionSetupSlice';
import type { FocusEvents } from './setupReports';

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
}

/** The scenes' properties. All other data of the steps is in the form and the `sessionSetup` slice. */
declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionSetup: SessionSetupProps;
    sessionSetupPitchPositioner: { focusEvents: FocusEvents };
    sessionSetupNextSession: { focusEvents: FocusEvents; pitchDetailsResult: PitchPositionResult | null };
  }
}
