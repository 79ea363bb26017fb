import * as v from 'valibot';
import { load } from '@/core/api/answers/load';
import { ACTIVE_TRAINING_PLAN } from '@/core/api/endpoints';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { flag, requiredFlag } from '@/core/data/readers';
import { isRecord } from '@/core/isRecord';
import type { AppThunk } from '@/core/store/AppThunk';
import { getUtcOffsetSeconds } from '@/core/time/time';
import { ActiveTrainingPlan } from './TrainingPlan';
import {
  ACTIVE_TRAINING_PLANS_FAILED,
  ACTIVE_TRAINING_PLANS_SUCCESS,
  TRAINING_PLAN_IS_LOADED,
} from './trainingPlansSlice';

/** By these values the server marks the record of a plan that has ended. */
const EndedPlan = v.object({
  isActive: v.pipe(requiredFlag, v.literal(false)),
  isPlanPastEndDate: v.pipe(flag, v.literal(false)),
});

/** Whether the answer says that no plan runs: it is empty, names no plan, or is the record of an ended one. */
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

/** Resolves to true when it is known which plan the user follows, if any. */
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
