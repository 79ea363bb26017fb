import { CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS } from '@/calendar/calendarSlice';
import type { Api } from '@/core/api/Api';
import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { changeDeletable } from '@/core/api/changes/changeDeletable';
import { createOnce, LOOK_UP_OPTIONS } from '@/core/api/changes/createOnce';
import { ACTIVE_TRAINING_PLAN } from '@/core/api/endpoints';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { getToday, getUtcOffsetSeconds } from '@/core/time/time';
import { ActivePlanAnswer, getActiveTrainingPlan } from './activeTrainingPlan';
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

/** Asks the server which plan the user follows, without the cache on the phone. */
const fetchActivePlan = async (api: Api) => {
  const params = { utcOffsetSeconds: getUtcOffsetSeconds() };
  const answer = await api.direct.get(ACTIVE_TRAINING_PLAN, { ...LOOK_UP_OPTIONS, params });
  return readAnswer(ActivePlanAnswer, answer);
};

/**
 * Another phone may have ended the plan, or started another one instead. `isSamePlan` recognises the plan that this
 * phone is changing.
 */
const checkIfPlanEnded =
  (isSamePlan: (plan: ActiveTrainingPlan) => boolean): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    const runningPlan = await fetchActivePlan(api);
    return runningPlan === null || !isSamePlan(runningPlan);
  };

interface PlanChange {
  request: (plans: TrainingplansApi, api: Api) => Promise<unknown>;
  successActions: readonly AppAction[];
  failureAction: AppAction;
  /** Asks the server whether the plan has ended, in which case it can't be changed any more. */
  checkIfEnded: AppThunk<Promise<boolean>>;
}

/**
 * Resolves to true when the server has made the change, and the app has tried to load the new plan. Resolves to null
 * if the plan has ended.
 */
const changePlan =
  ({
    request,
    successActions,
    failureAction,
    checkIfEnded,
  }: PlanChange): AppThunk<Promise<DeletableResult>> =>
  async (dispatch) => {
    const loadNewPlan = (): AppThunk<Promise<boolean>> => () => {
      for (const action of [...successActions, CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS()]) {
        dispatch(action);
      }
      return dispatch(getActiveTrainingPlan());
    };
    dispatch(TRAINING_PLANS_SAVING_PLAN(true));
    const result = await dispatch(
      changeDeletable({
        send: (api) => request(new TrainingplansApi(api), api),
        afterSave: loadNewPlan,
        // The change adds or removes workouts from today on.
        change: { subject: 'plan', from: getToday() },
        checkIfDeleted: checkIfEnded,
      }),
    );
    if (result === false) {
      dispatch(failureAction);
    }
    dispatch(TRAINING_PLANS_SAVING_PLAN(false));
    return result;
  };

/** Starts a plan. Resolves to true when the server has scheduled it. */
export const scheduleTrainingPlan =
  (trainingPlanVendorId: string, weekDays: readonly string[]): AppThunk<Promise<DeletableResult>> =>
  (dispatch, getState) => {
    const scheduleTrainingPlanRequest = { weekDays, utcOffsetSeconds: getUtcOffsetSeconds() };
    const previousPlanId = getState().trainingPlans.activeTrainingPlan?.trainingPlanID;
    const request = (plans: TrainingplansApi, api: Api) =>
      createOnce({
        key: `${trainingPlanVendorId} ${weekDays}`,
        create: () => plans.scheduleTrainingPlan({ trainingPlanVendorId, scheduleTrainingPlanRequest }),
        findCreated: async () => {
          const plan = await fetchActivePlan(api);
          const isNew =
            plan?.trainingPlanID !== previousPlanId &&
            String(plan?.vendorTrainingPlanID) === trainingPlanVendorId;
          return plan && isNew ? plan : undefined;
        },
      });
    return dispatch(
      changePlan({
        request,
        successActions: [SCHEDULE_TRAINING_PLAN_SUCCESS()],
        failureAction: SCHEDULE_TRAINING_PLAN_FAILED(),
        // The plan has not begun, so it can't have ended.
        checkIfEnded: async () => false,
      }),
    );
  };

/** Moves the running plan to other week days. Resolves to true when the server has them, to null if it has ended. */
export const updateWorkoutSchedule = (trainingPlanVendorId: string, weekDays: readonly string[]) => {
  const updateWorkoutScheduleRequest = { weekDays, utcOffsetSeconds: getUtcOffsetSeconds() };
  return changePlan({
    request: (plans) => plans.updateWorkoutsSchedule({ trainingPlanVendorId, updateWorkoutScheduleRequest }),
    successActions: [UPDATE_WORKOUT_SCHEDULE_SUCCESS()],
    failureAction: UPDATE_WORKOUT_SCHEDULE_FAILED(),
    checkIfEnded: checkIfPlanEnded(
      ({ vendorTrainingPlanID }) => String(vendorTrainingPlanID) === trainingPlanVendorId,
    ),
  });
};

/**
 * Ends the running plan: as completed with `completePlan`, or else as given up. Resolves to true when the server has
 * ended it, to null if it had ended before.
 */
export const endTrainingPlan = (trainingPlanId: string, completePlan = false) => {
  const endTrainingPlanRequest = { utcOffsetSeconds: getUtcOffsetSeconds(), completePlan };
  return changePlan({
    request: (plans) => plans.endTrainingPlan({ trainingPlanId, endTrainingPlanRequest }),
    successActions: [TRAINING_PLAN_ENDED_SUCCESS(), END_ACTIVE_PLAN()],
    failureAction: TRAINING_PLAN_ENDED_FAILED(),
    checkIfEnded: checkIfPlanEnded(({ trainingPlanID }) => trainingPlanID === trainingPlanId),
  });
};

/** Marks a plan as completed. Resolves to true when it has ended, even if another phone had ended it before. */
export const completeTrainingPlan =
  (trainingPlanId: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const hasEnded = (await dispatch(endTrainingPlan(trainingPlanId, true))) !== false;
    dispatch(hasEnded ? COMPLETE_TRAINING_PLAN_SUCCESS() : COMPLETE_TRAINING_PLAN_FAILED());
    return hasEnded;
  };
