import { useEffect, useRef } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import type { LazyCalendarHandle } from './LazyCalendar';

/** Pagers for the days, the weeks and the months, which all show the selected day wherever it was chosen. */
export const usePagersInStep = () => {
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  const days = useRef<LazyCalendarHandle>(null);
  const weeks = useRef<LazyCalendarHandle>(null);
  const months = useRef<LazyCalendarHandle>(null);

  useEffect(() => {
    if (selectedDay !== null) {
      for (const pager of [days, weeks, months]) {
        pager.current?.changeToPage(selectedDay);
      }
    }
  }, [selectedDay]);

  return { days, weeks, months };
};
