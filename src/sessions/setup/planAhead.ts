import type { RootState } from '@/app/rootReducer';
import { PLANS_POSTPONED, selectScheduledSquadId, typesBySquadOn } from '@/calendar/calendarSlice';
import { type PlannedType, SessionTypes } from '@/calendar/SessionTypes';
import { savePlannedSessionDays } from '@/calendar/schedule/savePlannedSessionDays';
import type { AppThunk } from '@/core/store/AppThunk';

/** Whether this type of session is planned for today or later, saved or not. A workout counts as a training. */
export const selectIsPlanned = (type: PlannedType, today: number) => (state: RootState) => {
  const { calendar } = state;
  const squadId = selectScheduledSquadId(state);
  const workouts = type === SessionTypes.plannedTraining ? calendar.trainingPlanWorkoutDays : {};
  const days = Object.keys({ ...calendar.sessionDays, ...calendar.unsavedPlans, ...workouts }).map(Number);
  return days.some(
    (day) => day >= today && (day in workouts || typesBySquadOn(calendar, day)[squadId]?.includes(type)),
  );
};

/** Saves the days that the player has marked. If that fails, they stay marked in the schedule. */
export const savePlan = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { userData, calendar } = getState();
  const { playerId } = userData;
  if (Object.keys(calendar.unsavedPlans).length === 0) {
    return true;
  }
  if (playerId === null || !(await dispatch(savePlannedSessionDays(playerId)))) {
    dispatch(PLANS_POSTPONED(calendar.unsavedPlans));
    return false;
  }
  return true;
};
