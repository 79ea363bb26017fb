import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useToday } from '@/calendar/day/useToday';
import { markDayAsSelected } from '@/calendar/days';
import { SeenContext } from '@/common/screens/SeenContext';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getLocalTime, MILLIS_IN_MINUTE } from '@/core/time/time';

/** Whoever returns on a later day to a calendar that was left on today finds the new day. */
export const useNewDay = () => {
  const dispatch = useAppDispatch();
  const isSeen = use(SeenContext);
  const today = useToday();
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  const before = useRef(today);

  const turnTo = useEffectEvent((newDay: number) => {
    // Nobody who reads a session at midnight has the page taken away.
    const isBeingRead = isSeen && getLocalTime() - newDay < MILLIS_IN_MINUTE;
    if (selectedDay === before.current && newDay !== selectedDay && !isBeingRead) {
      dispatch(markDayAsSelected(newDay));
    }
    before.current = newDay;
  });
  useEffect(() => turnTo(today), [today]);
};
