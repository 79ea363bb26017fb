import { useEffect } from 'react';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

/** Waits this long, so that only the last of several swiped days is asked for. */
const SETTLED_MS = 500;

/** Loads the next match after the selected day, which the day counters need. */
export const useNextMatchDays = (playerId: number) => {
  const dispatch = useAppDispatch();
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  const lastKnown = useAppSelector(({ calendar }) => calendar.nextPlannedMatchDays.at(-1));

  useEffect(() => {
    if (selectedDay === null || (lastKnown !== undefined && selectedDay <= lastKnown)) {
      return;
    }
    const timer = setTimeout(() => dispatch(getNextMatchDay(playerId, selectedDay)), SETTLED_MS);
    return () => clearTimeout(timer);
  }, [dispatch, playerId, selectedDay, lastKnown]);
};
