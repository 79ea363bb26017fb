import { createAction, createReducer, createSelector, isAnyOf } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { isStrvSubAccount } from '@/core/userTypes';
import type { ActiveTrainingPlan, TrainingPlan } from './TrainingPlan';

export const TRAINING_PLANS_SUCCESS = createAction<TrainingPlan[]>('TRAINING_PLANS_SUCCESS');
export const TRAINING_PLANS_FAILED = createAction('TRAINING_PLANS_FAILED');
export const ACTIVE_TRAINING_PLANS_SUCCESS = createAction<ActiveTrainingPlan | null>(
  'ACTIVE_TRAINING_PLANS_SUCCESS',
);
export const ACTIVE_TRAINING_PLANS_FAILED = createAction('ACTIVE_TRAINING_PLANS_FAILED');
export const TRAINING_PLAN_IS_LOADED = createAction<boolean>('TRAINING_PLAN_IS_LOADED');
export const TRAINING_PLANS_SAVING_PLAN = createAction<boolean>('TRAINING_PLANS_SAVING_PLAN');
export const SCHEDULE_TRAINING_PLAN_SUCCESS = createAction('SCHEDULE_TRAINING_PLAN_SUCCESS');
export const SCHEDULE_TRAINING_PLAN_FAILED = createAction('SCHEDULE_TRAINING_PLAN_FAILED');
export const UPDATE_WORKOUT_SCHEDULE_SUCCESS = createAction('UPDATE_WORKOUT_SCHEDULE_SUCCESS');
export const UPDATE_WORKOUT_SCHEDULE_FAILED = createAction('UPDATE_WORKOUT_SCHEDULE_FAILED');
export const TRAINING_PLAN_ENDED_SUCCESS = createAction('TRAINING_PLAN_ENDED_SUCCESS');
export const TRAINING_PLAN_ENDED_FAILED = createAction('TRAINING_PLAN_ENDED_FAILED');
/** Removes the plan from the app's state, after the server has ended it. */
export const END_ACTIVE_PLAN = createAction('END_ACTIVE_PLAN');
export const COMPLETE_TRAINING_PLAN_SUCCESS = createAction('COMPLETE_TRAINING_PLAN_SUCCESS');
export const COMPLETE_TRAINING_PLAN_FAILED = createAction('COMPLETE_TRAINING_PLAN_FAILED');
export const TRAINING_PLAN_WORKOUT_COMPLETE_FAILED = createAction('TRAINING_PLAN_WORKOUT_COMPLETE_FAILED');

export interface TrainingPlansState {
  /** All plans that the user can choose from. */
  trainingPlans: TrainingPlan[];
  activeTrainingPlan: ActiveTrainingPlan | null;
  /**
   * True when the server has said which plan the user follows, if any. After a change that leaves this
   * uncertain, it is false until the plan is loaded again.
   */
  isPlanKnown: boolean;
  isSavingPlan: boolean;
  /** Whether the request for the active plan has ended, with or without an answer. */
  isLoaded: boolean;
}

const initialState: TrainingPlansState = {
  trainingPlans: [],
  activeTrainingPlan: null,
  isPlanKnown: false,
  isSavingPlan: false,
  isLoaded: false,
};

/** The plan is loaded again after each change. A failed one may have reached the server all the same. */
const leavesPlanUncertain = isAnyOf(
  SCHEDULE_TRAINING_PLAN_SUCCESS,
  SCHEDULE_TRAINING_PLAN_FAILED,
  UPDATE_WORKOUT_SCHEDULE_SUCCESS,
  UPDATE_WORKOUT_SCHEDULE_FAILED,
  TRAINING_PLAN_ENDED_FAILED,
);

export const trainingPlansReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(TRAINING_PLANS_SUCCESS, (state, { payload }) => {
      state.trainingPlans = payload;
    })
    .addCase(ACTIVE_TRAINING_PLANS_SUCCESS, (state, { payload }) => {
      state.activeTrainingPlan = payload;
      state.isPlanKnown = true;
    })
    .addCase(END_ACTIVE_PLAN, (state) => {
      state.activeTrainingPlan = null;
    })
    .addCase(TRAINING_PLAN_IS_LOADED, (state, { payload }) => {
      state.isLoaded = payload;
    })
    .addCase(TRAINING_PLANS_SAVING_PLAN, (state, { payload }) => {
      state.isSavingPlan = payload;
    })
    .addMatcher(leavesPlanUncertain, (state) => {
      state.isPlanKnown = false;
    });
});

/** True if the user may choose a plan. Users who follow a plan may not, because a new one would end it. */
export const selectCanChoosePlan = ({ trainingPlans, userData }: RootState) =>
  trainingPlans.trainingPlans.length > 0 &&
  trainingPlans.isPlanKnown &&
  !trainingPlans.activeTrainingPlan &&
  !isStrvSubAccount(userData.userType);

/** All plans that the app has loaded: the catalogue, and the running one, which loads separately. */
export const selectKnownPlans = createSelector(
  ({ trainingPlans }: RootState) => trainingPlans.trainingPlans,
  ({ trainingPlans }: RootState) => trainingPlans.activeTrainingPlan,
  (catalogue, active) => (active ? [...catalogue, active.trainingPlan] : catalogue),
);
