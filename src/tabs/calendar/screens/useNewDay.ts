import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useToday } from '@/calendar/day/useToday';
import { markDayAsSelected } from '@/calendar/days';
import { SeenContext } from '@/common/screens/SeenContext';
import { APP_INTO_FOREGROUND } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getLocalTime, getToday, MILLIS_IN_MINUTE } from '@/core/time/time';

/** Whoever returns on a later day to a calendar that was left on today finds the new day. */
export const useNewDay = () => {
  const dispatch = useAppDispatch();
  const isSeen = use(SeenContext);
  const today = useToday();
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  /** Outlasts the midnight at which the page was being read. */
  const wasToday = useRef(false);

  useEffect(() => {
    wasToday.current = selectedDay === getToday();
  }, [selectedDay]);

  const turn = useEffectEvent(() => {
    const newDay = getToday();
    // Nobody who reads a session at midnight has the page taken away.
    const isBeingRead = isSeen && getLocalTime() - newDay < MILLIS_IN_MINUTE;
    if (selectedDay === newDay) {
      wasToday.current = true;
    } else if (wasToday.current && !isBeingRead) {
      dispatch(markDayAsSelected(newDay));
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new day is a reason to look.
  useEffect(() => turn(), [today]);
  useAppEvent(APP_INTO_FOREGROUND, () => turn());
};
