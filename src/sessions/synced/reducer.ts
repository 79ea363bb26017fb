import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';
import { SESSION_DELETE_SUCCESS } from '../../calendar/actions';
import { SYNCED_SESSION_SETUP_COMPLETE, UNSET_SESSIONS_RECEIVED } from './actions';
import type { UnsetSession } from './UnsetSession';

export interface SyncSessionsState {
  /** In the server's order. */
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
      const session = unsetSessions.find(({ key }) => key === Number(sessionId));
      if (session) {
        Object.assign(session, { isSetup: true, title, sessionType, isBenchmark });
      }
    })
    .addCase(SESSION_DELETE_SUCCESS, (state, { payload }) => {
      state.unsetSessions = state.unsetSessions.filter(({ key }) => key !== payload.sessionId);
    })
    .addCase(logoutUserSuccess, () => initialState);
});
