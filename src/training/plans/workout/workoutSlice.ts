import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';

/** How far the player has come in a workout. */
export interface WorkoutProgress {
  workoutId: string;
  /** True while the player is warming up. */
  hasWarmup: boolean;
  /** How many exercises are left in this phase, including the current one. */
  exercisesLeft: number;
}

export const WORKOUT_PROGRESSED = createAction<WorkoutProgress>('WORKOUT_PROGRESSED');
/** The workout was finished or given up: next time it starts from its beginning. */
export const WORKOUT_LEFT = createAction('WORKOUT_LEFT');
export const UNSENT_WORKOUTS_CHANGED = createAction<UnsentWorkouts>('UNSENT_WORKOUTS_CHANGED');

/** For each workout's id, the number of its answers that may have come from a proxy, not from the server. */
export type UnsentWorkouts = Readonly<Record<string, number>>;

export interface WorkoutState {
  progress: WorkoutProgress | null;
  /** Finished workouts that the server has not confirmed yet. */
  unsentWorkouts: UnsentWorkouts;
}

const initialState: WorkoutState = { progress: null, unsentWorkouts: {} };

export const workoutReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(WORKOUT_PROGRESSED, (state, { payload }) => {
      state.progress = payload;
    })
    .addCase(WORKOUT_LEFT, (state) => {
      state.progress = null;
    })
    .addCase(UNSENT_WORKOUTS_CHANGED, (state, { payload }) => {
      state.unsentWorkouts = payload;
    });
});

export const selectProgress =
  (workoutId: string) =>
  ({ workout: { progress } }: RootState) =>
    progress?.workoutId === workoutId ? progress : null;
