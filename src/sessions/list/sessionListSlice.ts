import { createAction, createReducer } from '@reduxjs/toolkit';
import { SESSION_DELETE_SUCCESS } from '@/calendar/calendarSlice';
import type { SessionCards, SessionListEntry, SessionSport } from './SessionListEntry';

export const GET_SESSION_CARDS_SUCCESS = createAction<SessionCards>('GET_SESSION_CARDS_SUCCESS');
export const GET_SESSION_SPORTS_SUCCESS = createAction<SessionSport[]>('GET_SESSION_SPORTS_SUCCESS');

/** All sessions of the user. */
export interface SessionListState {
  /** The sessions in the server's order. Null until they have loaded. */
  sessionCards: SessionListEntry[] | null;
  userSessionSports: SessionSport[];
}

const initialState: SessionListState = { sessionCards: null, userSessionSports: [] };

export const sessionListReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(GET_SESSION_CARDS_SUCCESS, (state, { payload }) => {
      state.sessionCards = payload.sessionCards;
    })
    .addCase(GET_SESSION_SPORTS_SUCCESS, (state, { payload }) => {
      state.userSessionSports = payload;
    })
    .addCase(SESSION_DELETE_SUCCESS, (state, { payload }) => {
      state.sessionCards =
        state.sessionCards?.filter(({ sessionId }) => sessionId !== payload.sessionId) ?? null;
    });
});
