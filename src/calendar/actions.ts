import { createAction } from '@reduxjs/toolkit';
import type { ServerSessionDay } from './SessionDay';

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
