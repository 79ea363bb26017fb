import { useEffect } from 'react';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

/** The pause before a request, so that quick swipes over several days cause only one. */
const SETTLED_MS = 500;

/**
 * Loads the next match after the selected day, for the texts that count the days until a match. Days up to
 * the first planned match need no request, since that match is the next one for all of them.
 */
export const useNextMatchDays = (playerId: number) => {
  const dispatch = useAppDispatch();
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  const isKnown = useAppSelector(({ calendar }) => {
    const [first = Number.POSITIVE_INFINITY] = calendar.nextPlannedMatchDays;
    return calendar.areNextPlansLoaded && selectedDay !== null && selectedDay <= first;
  });

  useEffect(() => {
    if (selectedDay === null || isKnown) {
      return;
    }
    const timer = setTimeout(() => dispatch(getNextMatchDay(playerId, selectedDay)), SETTLED_MS);
    return () => clearTimeout(timer);
  }, [dispatch, playerId, selectedDay, isKnown]);
};
