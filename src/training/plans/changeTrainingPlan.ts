import { CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS } from '@/calendar/calendarSlice';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { createOnce, LOOK_UP_OPTIONS } from '@/core/api/changes/createOnce';
import { sendChange } from '@/core/api/changes/sendChange';
import { ACTIVE_TRAINING_PLAN } from '@/core/api/endpoints';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { getToday, getUtcOffsetSeconds } from '@/core/time/time';
import { ActivePlanAnswer, getActiveTrainingPlan } from './activeTrainingPlan';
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

interface PlanChange {
  request: (plans: TrainingplansApi, api: Api) => Promise<unknown>;
  succeeded: readonly AppAction[];
  failed: AppAction;
}

/** Resolves to true when the server has made the change, and the app has tried to load the new plan. */
const changePlan =
  ({ request, succeeded, failed }: PlanChange): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const showPlan = (): AppThunk<Promise<boolean>> => () => {
      for (const action of [...succeeded, CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS()]) {
        dispatch(action);
      }
      return dispatch(getActiveTrainingPlan());
    };
    dispatch(TRAINING_PLANS_SAVING_PLAN(true));
    const isSaved = await dispatch(
      // The change adds or removes workouts from today on.
      sendChange((api) => request(new TrainingplansApi(api), api), showPlan, {
        subject: 'plan',
        from: getToday(),
      }),
    );
    if (!isSaved) {
      dispatch(failed);
    }
    dispatch(TRAINING_PLANS_SAVING_PLAN(false));
    return isSaved;
  };

/** Starts a plan. Resolves to true when the server has scheduled it. */
export const scheduleTrainingPlan =
  (trainingPlanVendorId: string, weekDays: readonly string[]): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const scheduleTrainingPlanRequest = { weekDays, utcOffsetSeconds: getUtcOffsetSeconds() };
    const before = getState().trainingPlans.activeTrainingPlan?.trainingPlanID;
    const request = (plans: TrainingplansApi, api: Api) =>
      createOnce({
        key: `${trainingPlanVendorId} ${weekDays}`,
        create: () => plans.scheduleTrainingPlan({ trainingPlanVendorId, scheduleTrainingPlanRequest }),
        findCreated: async () => {
          const params = { utcOffsetSeconds: getUtcOffsetSeconds() };
          const answer = await api.direct.get(ACTIVE_TRAINING_PLAN, { ...LOOK_UP_OPTIONS, params });
          const plan = readAnswer(ActivePlanAnswer, answer);
          const isNew =
            plan?.trainingPlanID !== before && String(plan?.vendorTrainingPlanID) === trainingPlanVendorId;
          return isNew ? (plan ?? undefined) : undefined;
        },
      });
    return dispatch(
      changePlan({
        request,
        succeeded: [SCHEDULE_TRAINING_PLAN_SUCCESS()],
        failed: SCHEDULE_TRAINING_PLAN_FAILED(),
      }),
    );
  };

/** Moves the running plan to other week days. Resolves to true when the server has them. */
export const updateWorkoutSchedule = (trainingPlanVendorId: string, weekDays: readonly string[]) => {
  const updateWorkoutScheduleRequest = { weekDays, utcOffsetSeconds: getUtcOffsetSeconds() };
  return changePlan({
    request: (plans) => plans.updateWorkoutsSchedule({ trainingPlanVendorId, updateWorkoutScheduleRequest }),
    succeeded: [UPDATE_WORKOUT_SCHEDULE_SUCCESS()],
    failed: UPDATE_WORKOUT_SCHEDULE_FAILED(),
  });
};

/** Ends the running plan. Resolves to true when the server has ended it; if that fails, the plan continues. */
export const endTrainingPlan = (trainingPlanId: string, completePlan = false) => {
  const endTrainingPlanRequest = { utcOffsetSeconds: getUtcOffsetSeconds(), completePlan };
  return changePlan({
    request: (plans) => plans.endTrainingPlan({ trainingPlanId, endTrainingPlanRequest }),
    succeeded: [TRAINING_PLAN_ENDED_SUCCESS(), END_ACTIVE_PLAN()],
    failed: TRAINING_PLAN_ENDED_FAILED(),
  });
};

/** Marks a plan as completed. Resolves to true when the server has saved that. */
export const completeTrainingPlan =
  (trainingPlanId: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const hasEnded = await dispatch(endTrainingPlan(trainingPlanId, true));
    dispatch(hasEnded ? COMPLETE_TRAINING_PLAN_SUCCESS() : COMPLETE_TRAINING_PLAN_FAILED());
    return hasEnded;
  };
