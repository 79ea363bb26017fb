import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { timestampToDayStart } from '@/core/time/time';
import type { CalendarState } from './calendarSlice';
import { SessionTypes } from './SessionTypes';
import { hasOwnSession } from './typesBySquad';

type DaysSelector = (state: RootState) => readonly number[];

const createDaysSelector = (
  type: number,
  timesOf: (calendar: CalendarState) => readonly number[],
): DaysSelector =>
  createSelector(
    [({ calendar }: RootState) => calendar.sessionDays, ({ calendar }: RootState) => timesOf(calendar)],
    (sessionDays, times) => {
      const loaded = Object.values(sessionDays).filter(({ squads }) => hasOwnSession(squads, type));
      const days = [...loaded.map(({ dayStart }) => dayStart), ...times.map(timestampToDayStart)];
      return [...new Set(days)].sort((a, b) => a - b);
    },
  );

/**
 * The days of the user's planned matches, the earliest first. They come from the calendar's loaded days, and from
 * the server's answers about the next match.
 */
export const selectMatchDays = createDaysSelector(
  SessionTypes.plannedGame,
  ({ nextPlannedMatchDays }) => nextPlannedMatchDays,
);

/** The days of the user's planned trainings, from the same two sources. */
export const selectTrainingDays = createDaysSelector(
  SessionTypes.plannedTraining,
  ({ nextPlannedTrainingDays }) => nextPlannedTrainingDays,
);

/** Whether one of the days is `from` or a later day. */
export const hasDayFrom = (days: readonly number[], from: number) => days.some((day) => day >= from);
