import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { timestampToDayStart } from '@/core/time/time';
import type { CalendarState } from './calendarSlice';
import { SessionTypes } from './SessionTypes';
import { hasOwn } from './squadsOfDay';

type DaysOfCalendar = (state: RootState) => readonly number[];

const plannedDays = (type: number, told: (calendar: CalendarState) => readonly number[]): DaysOfCalendar =>
  createSelector(
    [({ calendar }: RootState) => calendar.sessionDays, ({ calendar }: RootState) => told(calendar)],
    (sessionDays, times) => {
      const loaded = Object.values(sessionDays).filter(({ squads }) => hasOwn(squads, type));
      const days = [...loaded.map(({ dayStart }) => dayStart), ...times.map(timestampToDayStart)];
      return [...new Set(days)].sort((a, b) => a - b);
    },
  );

/**
 * The days of the user's planned matches, the earliest first. The calendar's loaded days hold all of theirs; for those
 * beyond, the server has told the next one.
 */
export const selectMatchDays = plannedDays(
  SessionTypes.plannedGame,
  ({ nextPlannedMatchDays }) => nextPlannedMatchDays,
);

/** The same for trainings. */
export const selectTrainingDays = plannedDays(
  SessionTypes.plannedTraining,
  ({ nextPlannedTrainingDays }) => nextPlannedTrainingDays,
);

/** Whether one of the days is this one or a later one. */
export const isAnyFrom = (days: readonly number[], from: number) => days.some((day) => day >= from);
