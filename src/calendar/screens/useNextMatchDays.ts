import { useEffect } from 'react';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

/** So that swiping through days asks for the last of them alone. */
const SETTLED_MS = 500;

/** Keeps the next match known beyond the selected day, for what counts the days until it. */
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
