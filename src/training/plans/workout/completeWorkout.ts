import * as v from 'valibot';
import { TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS } from '@/calendar/calendarSlice';
import { failureOf, isRefused } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { logError } from '@/core/log';
import { retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { TRAINING_PLAN_WORKOUT_COMPLETE_FAILED } from '@/training/plans/trainingPlansSlice';
import { UNSENT_WORKOUTS_CHANGED } from './workoutSlice';

const WorkoutIds = v.array(v.number());

const keyOf = (userId: number | null) => `UNSENT_WORKOUTS_${userId}`;

const keepUnsent =
  (change: (unsent: readonly number[]) => number[]): AppThunk =>
  (dispatch, getState) => {
    const { userData, workout } = getState();
    const unsent = [...new Set(change(workout.unsentWorkouts))];
    dispatch(UNSENT_WORKOUTS_CHANGED(unsent));
    storeData(keyOf(userData.userId), unsent);
  };

/**
 * Marks a workout as done. It counts as done on the phone from now on, and is sent again by `sendWorkouts` as long as
 * the server can't be reached. A refusal may come from elsewhere, so that only a repeated one counts. Resolves to true when the server has it.
 */
export const markTrainingPlanWorkoutComplete =
  (workoutId: number, isRepeated = false): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const forget = () => dispatch(keepUnsent((unsent) => unsent.filter((id) => id !== workoutId)));
    dispatch(keepUnsent((unsent) => [...unsent, workoutId]));
    try {
      await new TrainingplansApi(api).markWorkoutCompleted({ workoutId });
      dispatch(TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS({ workoutId }));
      forget();
      return true;
    } catch (error) {
      logError(error);
      dispatch(TRAINING_PLAN_WORKOUT_COMPLETE_FAILED());
      // An expired session says nothing about the workout, which waits for the next one.
      if (isRepeated && isRefused(error) && !isTokenRefused(failureOf(error))) {
        forget();
      }
      return false;
    }
  };

/** Tells the server of workouts that it may not have, also of those from before the app was last closed. */
export const sendWorkouts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stored = await retrieveData(keyOf(getState().userData.userId));
  if (v.is(WorkoutIds, stored) && stored.length > 0) {
    dispatch(keepUnsent((unsent) => [...stored, ...unsent]));
  }
  for (const workoutId of getState().workout.unsentWorkouts) {
    await dispatch(markTrainingPlanWorkoutComplete(workoutId, true));
  }
};
