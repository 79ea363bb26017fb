import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useToday } from '@/calendar/day/useToday';
import { markDayAsSelected } from '@/calendar/days';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { APP_INTO_FOREGROUND } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getLocalTime, getToday, MILLIS_IN_MINUTE } from '@/core/time/time';

/**
 * Moves a calendar that shows today on to the new day, but not while the player is reading it at midnight.
 */
export const useNewDay = () => {
  const dispatch = useAppDispatch();
  const isVisible = use(VisibilityContext);
  const today = useToday();
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  /** Whether the selected day is today, or was today until the last midnight. */
  const wasToday = useRef(false);

  useEffect(() => {
    wasToday.current = selectedDay === getToday();
  }, [selectedDay]);

  const moveToNewDay = useEffectEvent(() => {
    const newDay = getToday();
    // A player who is reading the day's cards at midnight keeps them.
    const isBeingRead = isVisible && getLocalTime() - newDay < MILLIS_IN_MINUTE;
    if (selectedDay === newDay) {
      wasToday.current = true;
    } else if (wasToday.current && !isBeingRead) {
      dispatch(markDayAsSelected(newDay));
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect runs on each new day.
  useEffect(() => moveToNewDay(), [today]);
  useAppEvent(APP_INTO_FOREGROUND, () => moveToNewDay());
};
