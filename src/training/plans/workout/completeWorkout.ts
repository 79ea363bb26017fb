import * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import { shareInFlight } from '@/auth/session/shareInFlight';
import { TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS } from '@/calendar/calendarSlice';
import { failureOf, isRefused } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import { TrainingplansApi } from '@/core/api/ServerApiClient';
import { isUserKiosk } from '@/core/kiosk';
import { logError } from '@/core/log';
import { retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { TRAINING_PLAN_WORKOUT_COMPLETE_FAILED } from '@/training/plans/trainingPlansSlice';
import { UNSENT_WORKOUTS_CHANGED, type UnsentWorkouts } from './workoutSlice';

const StoredWorkouts = v.union([
  // Earlier versions of the app stored only the ids, and counted no answers.
  v.pipe(
    v.array(v.number()),
    v.transform((ids): UnsentWorkouts => Object.fromEntries(ids.map((id) => [id, 0]))),
  ),
  v.record(v.string(), v.number()),
]);

const keyOf = (userId: number | null) => `UNSENT_WORKOUTS_${userId}`;

const updateUnsent =
  (change: (unsent: UnsentWorkouts) => UnsentWorkouts): AppThunk =>
  (dispatch, getState) => {
    const { userData, workout } = getState();
    const unsent = change(workout.unsentWorkouts);
    dispatch(UNSENT_WORKOUTS_CHANGED(unsent));
    storeData(keyOf(userData.userId), unsent);
  };

const trySendWorkout =
  (workoutId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const removeFromUnsent = () => dispatch(updateUnsent(({ [workoutId]: _sent, ...others }) => others));
    /**
     * A refusal or an empty answer may come from a proxy. So the first one for a workout is only counted, and this
     * returns true from the second one on.
     */
    const countDoubtfulAnswer = () => {
      const earlierCount = getState().workout.unsentWorkouts[workoutId] ?? 0;
      dispatch(updateUnsent((unsent) => ({ ...unsent, [workoutId]: earlierCount + 1 })));
      return earlierCount > 0;
    };
    try {
      const { data } = await new TrainingplansApi(api).markWorkoutCompleted({ workoutId });
      if (data || countDoubtfulAnswer()) {
        dispatch(TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS({ workoutId }));
        removeFromUnsent();
      }
    } catch (error) {
      logError(error);
      dispatch(TRAINING_PLAN_WORKOUT_COMPLETE_FAILED());
      // An expired session says nothing about the workout, which is sent again after the next sign-in.
      if (isRefused(error) && !isTokenRefused(failureOf(error)) && countDoubtfulAnswer()) {
        removeFromUnsent();
      }
    }
  };

/** Requests for one workout at the same time share one answer, so that a proxy's refusal counts only once. */
const sendWorkout = shareInFlight(trySendWorkout);

const isDone = ({ calendar, workout }: RootState, workoutId: string) =>
  workoutId in workout.unsentWorkouts ||
  Object.values(calendar.dayCards)
    .flatMap(({ trainingPlanWorkouts }) => trainingPlanWorkouts)
    .some(({ trainingPlanWorkoutID, completed }) => trainingPlanWorkoutID === workoutId && completed);

/**
 * Marks a workout as done, once, but not in the demo or in a kiosk, which many people share. The phone shows it as
 * done from now on, and `sendWorkouts` sends it until the server has it.
 */
export const markTrainingPlanWorkoutComplete =
  (workoutId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isShared = getState().userData.isDemo || isUserKiosk(true);
    if (!isShared && !isDone(getState(), workoutId)) {
      dispatch(updateUnsent((unsent) => ({ ...unsent, [workoutId]: 0 })));
      await dispatch(sendWorkout(workoutId));
    }
  };

/** Sends finished workouts that the server may not have, also those from before the app was last closed. */
export const sendWorkouts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stored = v.safeParse(StoredWorkouts, await retrieveData(keyOf(getState().userData.userId)));
  if (stored.success) {
    dispatch(updateUnsent((unsent) => ({ ...stored.output, ...unsent })));
  }
  for (const workoutId of Object.keys(getState().workout.unsentWorkouts)) {
    await dispatch(sendWorkout(workoutId));
  }
};
