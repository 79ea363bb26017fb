import * as v from 'valibot';
import { load } from '@/core/api/answers/load';
import { ACTIVE_TRAINING_PLAN } from '@/core/api/endpoints';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { flag, yesOrNo } from '@/core/data/schemas';
import { isRecord } from '@/core/isRecord';
import type { AppThunk } from '@/core/store/AppThunk';
import { getUtcOffsetSeconds } from '@/core/time/time';
import { ActiveTrainingPlan } from './TrainingPlan';
import {
  ACTIVE_TRAINING_PLANS_FAILED,
  ACTIVE_TRAINING_PLANS_SUCCESS,
  TRAINING_PLAN_IS_LOADED,
} from './trainingPlansSlice';

/** The values with which the server marks a plan that has ended. */
const EndedPlan = v.object({
  isActive: v.pipe(yesOrNo, v.literal(false)),
  isPlanPastEndDate: v.pipe(flag, v.literal(false)),
});

/** True if the answer means that no plan is running: it is empty, names no plan, or describes one that has ended. */
const hasNoPlan = (answer: unknown) => {
  if (!isRecord(answer)) {
    return !answer;
  }
  const namesPlan = answer.trainingPlanID || answer.trainingPlan;
  return !namesPlan || v.is(EndedPlan, answer);
};

/** Null when the user follows no plan. */
export const ActivePlanAnswer = v.pipe(
  v.unknown(),
  v.transform((answer) => (hasNoPlan(answer) ? null : answer)),
  v.nullable(ActiveTrainingPlan),
);

/** Loads the plan that the user follows. Resolves to true when it is known whether there is one. */
export const getActiveTrainingPlan = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const hasArrived = await dispatch(
    load(ACTIVE_TRAINING_PLAN, ActivePlanAnswer, ACTIVE_TRAINING_PLANS_SUCCESS, {
      sendRequest: (api) =>
        new TrainingplansApi(api).getActiveTrainingPlan({ utcOffsetSeconds: getUtcOffsetSeconds() }),
    }),
  );
  if (!hasArrived) {
    dispatch(ACTIVE_TRAINING_PLANS_FAILED());
  }
  dispatch(TRAINING_PLAN_IS_LOADED(true));
  return getState().trainingPlans.isPlanKnown;
};
