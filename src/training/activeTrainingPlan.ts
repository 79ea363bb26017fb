import { buildApi, TrainingplansApi } from '@/core/api/ServerApiClient';
import { isRecord } from '@/core/isRecord';
import type { AppThunk } from '@/core/store/AppThunk';
import { getUtcOffsetSeconds } from '@/core/time/time';
import type { ActiveTrainingPlan } from './trainingPlansSlice';
import {
  ACTIVE_TRAINING_PLANS_FAILED,
  ACTIVE_TRAINING_PLANS_SUCCESS,
  TRAINING_PLAN_IS_LOADED,
} from './trainingPlansSlice';

const isActivePlan = (data: unknown): data is ActiveTrainingPlan =>
  isRecord(data) && typeof data.trainingPlanID === 'number';

export const getActiveTrainingPlan =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await buildApi(TrainingplansApi, api).getActiveTrainingPlan({
        utcOffsetSeconds: getUtcOffsetSeconds(),
      });
      dispatch(ACTIVE_TRAINING_PLANS_SUCCESS(isActivePlan(data) ? data : null));
    } catch {
      dispatch(ACTIVE_TRAINING_PLANS_FAILED());
    }
    dispatch(TRAINING_PLAN_IS_LOADED(true));
  };
