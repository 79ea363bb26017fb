import { CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS } from '@/calendar/calendarSlice';
import { batchLoadCardsForDays, loadSessionDaysInTimeFrame } from '@/calendar/days';
import type { ServerAnswer } from '@/core/api/answers/RequestFailure';
import { makeSure } from '@/core/api/changes/makeSure';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { ACTIVE_TRAINING_PLAN } from '@/core/api/serverClientPaths';
import { asyncRemoveAnswers } from '@/core/storage/keyValueStorage';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { getToday, getUtcOffsetSeconds, getUtcTimestampMillisFromIsoDays } from '@/core/time/time';
import { getActiveTrainingPlan } from './activeTrainingPlan';
import type { ActiveTrainingPlan } from './TrainingPlan';
import {
  COMPLETE_TRAINING_PLAN_FAILED,
  COMPLETE_TRAINING_PLAN_SUCCESS,
  END_ACTIVE_PLAN,
  SCHEDULE_TRAINING_PLAN_FAILED,
  SCHEDULE_TRAINING_PLAN_SUCCESS,
  TRAINING_PLAN_ENDED_FAILED,
  TRAINING_PLAN_ENDED_SUCCESS,
  TRAINING_PLANS_SAVING_PLAN,
  UPDATE_WORKOUT_SCHEDULE_FAILED,
  UPDATE_WORKOUT_SCHEDULE_SUCCESS,
} from './trainingPlansSlice';
import { getIsoDaysFromWeekDays } from './weekDays';

const WEEKS_AHEAD = 5;

/** Loads the days anew on which workouts can have come or gone. */
export const loadCalendarTrainingPlanDays =
  (playerId: number | null, weekDays: readonly string[], weeks = WEEKS_AHEAD): AppThunk =>
  (dispatch) => {
    if (!playerId) {
      return;
    }
    const today = getToday();
    const days = getUtcTimestampMillisFromIsoDays(today, getIsoDaysFromWeekDays(weekDays), weeks);
    dispatch(CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS());
    dispatch(batchLoadCardsForDays(playerId, days));
    dispatch(loadSessionDaysInTimeFrame(playerId, today, Math.max(...days)));
  };

type PlanRequest = (plans: TrainingplansApi) => Promise<ServerAnswer>;

interface PlanChange {
  request: PlanRequest;
  /** Whether the plan that the user follows shows the change. */
  isDone: (plan: ActiveTrainingPlan | null) => boolean;
  succeeded: () => AppAction;
  failed: () => AppAction;
}

/** Resolves to true when the server did it. In doubt, the running plan has the last word. */
const ask =
  ({ request, isDone, succeeded, failed }: PlanChange): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const isSaved = await makeSure(request(new TrainingplansApi(api)), async () => {
      dispatch(failed());
      const isPlanKnown = await dispatch(getActiveTrainingPlan());
      return isPlanKnown ? isDone(getState().trainingPlans.activeTrainingPlan) : undefined;
    });
    if (isSaved) {
      dispatch(succeeded());
    }
    return isSaved;
  };

const runsOn =
  (trainingPlanVendorId: string, weekDays: readonly string[]) => (plan: ActiveTrainingPlan | null) =>
    String(plan?.vendorTrainingPlanID) === trainingPlanVendorId &&
    [...(plan?.weekDays ?? [])].sort().join() === [...weekDays].sort().join();

/** Saves the week days, then loads what follows from them. `touchedDays` are the week days whose cards can have changed. */
const saveDays =
  (
    playerId: number | null,
    touchedDays: readonly string[],
    save: AppThunk<Promise<boolean>>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(TRAINING_PLANS_SAVING_PLAN(true));
    const isSaved = await dispatch(save);
    if (isSaved) {
      await dispatch(getActiveTrainingPlan());
      dispatch(loadCalendarTrainingPlanDays(playerId, touchedDays));
    }
    dispatch(TRAINING_PLANS_SAVING_PLAN(false));
    return isSaved;
  };

/** Starts a plan. Resolves to true when the server has scheduled it. */
export const scheduleTrainingPlan = (
  playerId: number | null,
  trainingPlanVendorId: string,
  weekDays: readonly string[],
) => {
  const scheduleTrainingPlanRequest = { weekDays, utcOffsetSeconds: getUtcOffsetSeconds() };
  const save = ask({
    request: (plans) => plans.scheduleTrainingPlan({ trainingPlanVendorId, scheduleTrainingPlanRequest }),
    isDone: runsOn(trainingPlanVendorId, weekDays),
    succeeded: SCHEDULE_TRAINING_PLAN_SUCCESS,
    failed: SCHEDULE_TRAINING_PLAN_FAILED,
  });
  return saveDays(playerId, weekDays, save);
};

/** Moves the running plan to other week days. Resolves to true when the server has them. */
export const updateWorkoutSchedule = (
  playerId: number | null,
  trainingPlanVendorId: string,
  weekDays: readonly string[],
  previousWeekDays: readonly string[] = [],
) => {
  const updateWorkoutScheduleRequest = { weekDays, utcOffsetSeconds: getUtcOffsetSeconds() };
  const save = ask({
    request: (plans) => plans.updateWorkoutsSchedule({ trainingPlanVendorId, updateWorkoutScheduleRequest }),
    isDone: runsOn(trainingPlanVendorId, weekDays),
    succeeded: UPDATE_WORKOUT_SCHEDULE_SUCCESS,
    failed: UPDATE_WORKOUT_SCHEDULE_FAILED,
  });
  return saveDays(playerId, [...weekDays, ...previousWeekDays], save);
};

/** Resolves to true when the plan has ended; otherwise all stays as it is. */
export const endTrainingPlan =
  (trainingPlanId: number, completePlan = false): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const endTrainingPlanRequest = { utcOffsetSeconds: getUtcOffsetSeconds(), completePlan };
    dispatch(TRAINING_PLANS_SAVING_PLAN(true));
    const hasEnded = await dispatch(
      ask({
        request: (plans) => plans.endTrainingPlan({ trainingPlanId, endTrainingPlanRequest }),
        isDone: (plan) => plan?.trainingPlanID !== trainingPlanId,
        succeeded: TRAINING_PLAN_ENDED_SUCCESS,
        failed: TRAINING_PLAN_ENDED_FAILED,
      }),
    );
    if (hasEnded) {
      dispatch(CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS());
      dispatch(END_ACTIVE_PLAN());
      // Without a network, the plan must not come back from the phone's store.
      asyncRemoveAnswers([ACTIVE_TRAINING_PLAN]);
    }
    dispatch(TRAINING_PLANS_SAVING_PLAN(false));
    return hasEnded;
  };

/** Resolves to true when the server knows that the plan was followed to its end. */
export const completeTrainingPlan =
  (trainingPlanId: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const hasEnded = await dispatch(endTrainingPlan(trainingPlanId, true));
    if (hasEnded) {
      await dispatch(getActiveTrainingPlan());
    }
    dispatch(hasEnded ? COMPLETE_TRAINING_PLAN_SUCCESS() : COMPLETE_TRAINING_PLAN_FAILED());
    return hasEnded;
  };
