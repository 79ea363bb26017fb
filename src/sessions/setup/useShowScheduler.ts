import { useToday } from '@/calendar/day/useToday';
import { hasDayFrom, selectMatchDays, selectTrainingDays } from '@/calendar/plannedDays';
import { SessionTypes } from '@/calendar/SessionTypes';
import { useAppSelector } from '@/core/store/hooks';

/** Whether the wizard ends with planning: the server has answered, and no match or no training is ahead. */
export const useShowScheduler = () => {
  const today = useToday();
  return useAppSelector(
    (state) =>
      state.calendar.knowsNextPlans &&
      [selectMatchDays, selectTrainingDays].some((select) => !hasDayFrom(select(state), today)),
  );
};

/** The number of steps after the choice of sport and type. Planning counts too, though it shows no indicator. */
export const useStepCount = () => {
  const isMatch = useAppSelector(({ sessionSetup }) => sessionSetup.sessionType === SessionTypes.game);
  return (isMatch ? 3 : 2) + (useShowScheduler() ? 1 : 0);
};
