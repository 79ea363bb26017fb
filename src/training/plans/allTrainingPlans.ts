import { load } from '@/core/api/answers/load';
import { TRAINING_PLANS } from '@/core/api/endpoints';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { listOf } from '@/core/data/readers';
import { TrainingPlan } from './TrainingPlan';
import { TRAINING_PLANS_FAILED, TRAINING_PLANS_SUCCESS } from './trainingPlansSlice';

/** Resolves to true when the catalogue is there. */
export const getAllTrainingPlans = () =>
  load(TRAINING_PLANS, listOf(TrainingPlan), TRAINING_PLANS_SUCCESS, {
    // Not by `buildApi`, which skips the stored answer: workouts are done where there is no reception.
    ask: (api) => new TrainingplansApi(api).getTrainingPlans(),
    failed: () => TRAINING_PLANS_FAILED(),
  });
