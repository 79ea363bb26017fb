import { createAction } from '@reduxjs/toolkit';
import type { ServerUnsetSession } from './UnsetSession';

/** What is now known of a session that was just set up. */
export interface SessionSetupSummary {
  sessionId: number | string;
  title: string;
  sessionType: number;
  isBenchmark: boolean;
}

export const UNSET_SESSIONS_RECEIVED = createAction<ServerUnsetSession[]>('unsetSessionsReceived');
export const SYNCED_SESSION_SETUP_COMPLETE = createAction<SessionSetupSummary>('syncedSessionSetupComplete');
