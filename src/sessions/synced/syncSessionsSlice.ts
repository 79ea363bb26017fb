import { createAction, createReducer } from '@reduxjs/toolkit';
import { SESSION_DELETE_SUCCESS } from '@/calendar/calendarSlice';
import type { ServerUnsetSession } from './ServerUnsetSession';

export interface UnsetSession extends ServerUnsetSession {
  key: number;
  /** Whether the session was set up after the list was loaded. */
  isSetup: boolean;
}

/** The new details of a session that was just set up. */
export interface SessionSetupSummary {
  sessionId: number;
  title: string;
  sessionType: number;
  isBenchmark: boolean;
}

export const UNSET_SESSIONS_RECEIVED = createAction<ServerUnsetSession[]>('unsetSessionsReceived');
export const SYNCED_SESSION_SETUP_COMPLETE = createAction<SessionSetupSummary>('syncedSessionSetupComplete');

export interface SyncSessionsState {
  /** The sessions in the server's order. */
  unsetSessions: UnsetSession[];
}

const initialState: SyncSessionsState = { unsetSessions: [] };

export const syncSessionsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(UNSET_SESSIONS_RECEIVED, (state, { payload }) => {
      state.unsetSessions = payload.map((session) => ({
        ...session,
        key: session.deviceSessionID,
        isSetup: false,
      }));
    })
    .addCase(SYNCED_SESSION_SETUP_COMPLETE, ({ unsetSessions }, { payload }) => {
      const { sessionId, title, sessionType, isBenchmark } = payload;
      const session = unsetSessions.find(({ key }) => key === sessionId);
      if (session) {
        Object.assign(session, { isSetup: true, title, sessionType, isBenchmark });
      }
    })
    .addCase(SESSION_DELETE_SUCCESS, (state, { payload }) => {
      state.unsetSessions = state.unsetSessions.filter(({ key }) => key !== payload.sessionId);
    });
});
