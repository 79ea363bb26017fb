import { createAction } from '@reduxjs/toolkit';
import type { ActiveTrainingPlan } from './reducer';

export const ACTIVE_TRAINING_PLANS_SUCCESS = createAction<ActiveTrainingPlan | null>(
  'ACTIVE_TRAINING_PLANS_SUCCESS',
);
export const ACTIVE_TRAINING_PLANS_FAILED = createAction('ACTIVE_TRAINING_PLANS_FAILED');
export const TRAINING_PLAN_IS_LOADED = createAction<boolean>('TRAINING_PLAN_IS_LOADED');
