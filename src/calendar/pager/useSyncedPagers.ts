import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { MILLIS_IN_DAY, timestampToWeekStart } from '@/core/time/time';
import type { LazyCalendarHandle } from './LazyCalendar';

const DAYS_TO_FRIDAY = 4;

/** A week's title is the month of this day: the selected day or, if that is in another week, the week's Friday. */
export const titleDayOf = (weekStart: number, selectedDay: number | null) =>
  selectedDay !== null && timestampToWeekStart(selectedDay) === weekStart
    ? selectedDay
    : weekStart + DAYS_TO_FRIDAY * MILLIS_IN_DAY;

/** Pagers for the days, the weeks and the months, which all show the selected day wherever it was chosen. */
export const useSyncedPagers = () => {
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  const days = useRef<LazyCalendarHandle>(null);
  const weeks = useRef<LazyCalendarHandle>(null);
  const months = useRef<LazyCalendarHandle>(null);
  /** A day in the month that the week strip shows as its title. */
  const titleDay = useRef<number | null>(null);

  /** Turns the month grid to the month in the week strip's title. */
  const showMonthOfWeek = () => {
    if (titleDay.current !== null) {
      months.current?.changeToPage(titleDay.current, { withoutAnimation: true });
    }
  };

  const turnTo = (day: number) => {
    titleDay.current = day;
    for (const pager of [days, weeks, months]) {
      pager.current?.changeToPage(day);
    }
  };
  const turnToSelectedDay = useEffectEvent(turnTo);
  useEffect(() => {
    if (selectedDay !== null) {
      turnToSelectedDay(selectedDay);
    }
  }, [selectedDay]);

  return {
    days,
    weeks,
    months,
    /** Call this when a day was chosen, even if it is selected already: its week may have been swiped away. */
    turnTo,
    /** Call this when the user has swiped to another week without selecting a day. */
    followWeek: (weekStart: number) => {
      titleDay.current = titleDayOf(weekStart, selectedDay);
      showMonthOfWeek();
    },
    /** Call this when the user has closed the month grid without selecting a day. */
    showMonthOfWeek,
  };
};
