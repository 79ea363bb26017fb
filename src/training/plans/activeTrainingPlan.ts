import { askAgainAfterSave, isLatest } from '@/core/api/answers/answerAge';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { ACTIVE_TRAINING_PLAN } from '@/core/api/serverClientPaths';
import { check } from '@/core/data/check';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { getUtcOffsetSeconds } from '@/core/time/time';
import { ActiveTrainingPlan } from './TrainingPlan';
import {
  ACTIVE_TRAINING_PLANS_FAILED,
  ACTIVE_TRAINING_PLANS_SUCCESS,
  TRAINING_PLAN_IS_LOADED,
} from './trainingPlansSlice';

/** Null without a plan; undefined when the answer can't be read. */
const readActivePlan = (data: unknown) => {
  const isNone = isRecord(data) ? !data.trainingPlanID && !data.trainingPlan : !data;
  if (isNone) {
    return null;
  }
  const plan = check(ActiveTrainingPlan, data);
  return plan && !plan.isActive && !plan.isPlanPastEndDate ? null : plan;
};

/** Resolves to true when it is known which plan the user follows, if any. */
export const getActiveTrainingPlan =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    await askAgainAfterSave(ACTIVE_TRAINING_PLAN, async (question) => {
      const plan = await new TrainingplansApi(api)
        .getActiveTrainingPlan({ utcOffsetSeconds: getUtcOffsetSeconds() })
        .then(({ data }) => readActivePlan(data), logError);
      if (plan === undefined) {
        dispatch(ACTIVE_TRAINING_PLANS_FAILED());
        // A plan that was started meanwhile must not count as none.
      } else if (!question.isOvertaken() && isLatest(ACTIVE_TRAINING_PLAN, question)) {
        dispatch(ACTIVE_TRAINING_PLANS_SUCCESS(plan));
      }
    });
    dispatch(TRAINING_PLAN_IS_LOADED(true));
    return getState().trainingPlans.isPlanKnown;
  };
