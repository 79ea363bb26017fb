import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { check } from '@/core/data/check';
import { listOf } from '@/core/data/readers';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { TrainingPlan } from './TrainingPlan';
import { TRAINING_PLANS_FAILED, TRAINING_PLANS_SUCCESS } from './trainingPlansSlice';

/** Resolves to true when the catalogue is there. */
export const getAllTrainingPlans =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    // Not by `buildApi`, which skips the stored answer: workouts are done where there is no reception.
    const plans = await new TrainingplansApi(api)
      .getTrainingPlans()
      .then(({ data }) => check(listOf(TrainingPlan), data), logError);
    dispatch(plans ? TRAINING_PLANS_SUCCESS(plans) : TRAINING_PLANS_FAILED());
    return plans !== undefined;
  };
