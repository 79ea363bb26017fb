import { createAction, createReducer, isAnyOf } from '@reduxjs/toolkit';
import { MILLIS_IN_SECOND, timestampToDayStart } from '@/core/time/time';
import { SYNC_FAILED, SYNC_SESSION_COMPLETE, SYNC_START, SYNC_SUCCESS } from '@/pod/podActions';
import { podTimeToMs, type RecordedSession } from '@/pod/RecordedSession';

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

/** The cards of one day. */
export interface DayCards {
  /** The day's key: milliseconds. */
  dayStart: number;
  cards: Readonly<Record<string, unknown>>[];
}

export interface DeletedSession {
  sessionId: number;
  /** Milliseconds, a wall-clock time carried as UTC. */
  startTime: number;
}

export const ADD_SESSION_DAYS_TO_CALENDAR = createAction<ServerSessionDay[]>('ADD_SESSION_DAYS_TO_CALENDAR');
export const ADD_DAY_CARDS_TO_CALENDAR = createAction<DayCards>('ADD_DAY_CARDS_TO_CALENDAR');
export const DAY_SELECTED = createAction<number>('DAY_SELECTED');
export const SESSION_DELETE_SUCCESS = createAction<DeletedSession>('sessionDeletedSuccessfully');

/** What the calendar knows of the user's days, by day key. */
export interface CalendarState {
  sessionDays: Record<number, SessionDay>;
  dayCards: Record<number, DayCards['cards']>;
  /** The day whose cards are shown. */
  selectedDayKey: number | null;
}

const initialState: CalendarState = { sessionDays: {}, dayCards: {}, selectedDayKey: null };

const dayKeyOf = ({ startTime }: RecordedSession) => timestampToDayStart(podTimeToMs(startTime));

export const calendarReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(ADD_SESSION_DAYS_TO_CALENDAR, (state, { payload }) => {
      for (const { dayStart, uploadedSessionTypes = '' } of payload) {
        const key = dayStart * MILLIS_IN_SECOND;
        state.sessionDays[key] = { dayStart: key, uploadedSessionTypes };
      }
    })
    .addCase(ADD_DAY_CARDS_TO_CALENDAR, (state, { payload }) => {
      state.dayCards[payload.dayStart] = payload.cards;
    })
    .addCase(DAY_SELECTED, (state, { payload }) => {
      state.selectedDayKey = payload;
    })
    // The day may hold nothing now, and the server then does not name it any more.
    .addCase(SESSION_DELETE_SUCCESS, ({ sessionDays, dayCards }, { payload }) => {
      const dayStart = timestampToDayStart(payload.startTime);
      delete sessionDays[dayStart];
      const cards = dayCards[dayStart];
      if (cards) {
        dayCards[dayStart] = cards.filter(({ sessionId }) => sessionId !== payload.sessionId);
      }
    })
    .addCase(SYNC_START, (state, { payload }) => {
      for (const session of payload) {
        const dayStart = dayKeyOf(session);
        state.sessionDays[dayStart] = {
          ...(state.sessionDays[dayStart] ?? { dayStart, uploadedSessionTypes: '' }),
          isSyncing: true,
        };
      }
    })
    .addCase(SYNC_SESSION_COMPLETE, (state, { payload }) => {
      const day = state.sessionDays[dayKeyOf(payload.snapshot)];
      if (day) {
        day.isSyncing = false;
        day.isSyncComplete = payload.sessionId !== -1;
        day.isAnimationComplete = payload.sessionId === -1;
      }
    })
    // Sessions that a sync never came to must not leave their days turning for ever.
    .addMatcher(isAnyOf(SYNC_SUCCESS, SYNC_FAILED), (state) => {
      for (const day of Object.values(state.sessionDays)) {
        if (day.isSyncing) {
          day.isSyncing = false;
        }
      }
    });
});
