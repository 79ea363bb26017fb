import { useToday } from '@/calendar/day/useToday';
import { hasDayFrom, selectMatchDays, selectTrainingDays } from '@/calendar/plannedDays';
import { SessionTypes } from '@/calendar/SessionTypes';
import { useAppSelector } from '@/core/store/hooks';

/** Whether the set-up ends with planning: the next plans have loaded and lack a match or a training. */
export const useShowScheduler = () => {
  const today = useToday();
  return useAppSelector(
    (state) =>
      state.calendar.areNextPlansLoaded &&
      [selectMatchDays, selectTrainingDays].some((select) => !hasDayFrom(select(state), today)),
  );
};

/** The number of steps after the choice of the type. Planning counts too, though it has no progress bar. */
export const useStepCount = () => {
  const isMatch = useAppSelector(({ sessionSetup }) => sessionSetup.sessionType === SessionTypes.game);
  return (isMatch ? 3 : 2) + (useShowScheduler() ? 1 : 0);
};
