import { load } from '@/core/api/answers/load';
import { TRAINING_PLANS } from '@/core/api/endpoints';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { listOf } from '@/core/data/schemas';
import { TrainingPlan } from './TrainingPlan';
import { TRAINING_PLANS_FAILED, TRAINING_PLANS_SUCCESS } from './trainingPlansSlice';

/** Loads the catalogue of plans. Resolves to true when it is there. */
export const getAllTrainingPlans = () =>
  load(TRAINING_PLANS, listOf(TrainingPlan), TRAINING_PLANS_SUCCESS, {
    // `buildApi` would not use the stored answer, which many players need because they work out without reception.
    sendRequest: (api) => new TrainingplansApi(api).getTrainingPlans(),
    failureAction: () => TRAINING_PLANS_FAILED(),
  });
