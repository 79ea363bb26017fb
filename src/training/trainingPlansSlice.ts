import { createAction, createReducer } from '@reduxjs/toolkit';

export const ACTIVE_TRAINING_PLANS_SUCCESS = createAction<ActiveTrainingPlan | null>(
  'ACTIVE_TRAINING_PLANS_SUCCESS',
);
export const ACTIVE_TRAINING_PLANS_FAILED = createAction('ACTIVE_TRAINING_PLANS_FAILED');
export const TRAINING_PLAN_IS_LOADED = createAction<boolean>('TRAINING_PLAN_IS_LOADED');
export const TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS = createAction<{ workoutId: number }>(
  'TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS',
);

export interface ActiveTrainingPlan {
  vendorTrainingPlanID: number;
  trainingPlanID: number;
  /** Names of week days. */
  weekDays: string[];
}

export interface TrainingPlansState {
  trainingPlans: unknown[];
  activeTrainingPlan: ActiveTrainingPlan | null;
  isSavingPlan: boolean;
  /** The first request for the active plan has ended, whatever came of it. */
  isLoaded: boolean;
}

const initialState: TrainingPlansState = {
  trainingPlans: [],
  activeTrainingPlan: null,
  isSavingPlan: false,
  isLoaded: false,
};

export const trainingPlansReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(ACTIVE_TRAINING_PLANS_SUCCESS, (state, { payload }) => {
      state.activeTrainingPlan = payload;
    })
    .addCase(TRAINING_PLAN_IS_LOADED, (state, { payload }) => {
      state.isLoaded = payload;
    });
});
