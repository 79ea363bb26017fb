import { router } from '@/core/router/router';
import type { WorkoutInfo } from '@/training/plans/TrainingPlan';
import type { WorkoutVideoItem } from './videoItems';

export interface WorkoutPhaseProps {
  workoutInfo: WorkoutInfo;
  /** True during the warm-up, and false during the exercises after it, even if the workout has a warm-up. */
  hasWarmup: boolean;
}

export interface WorkoutVideoProps extends WorkoutPhaseProps {
  /** The exercises that are left in this phase; null for all of them. */
  exerciseFromRest: readonly WorkoutVideoItem[] | null;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    trainingPlans: Pick<WorkoutPhaseProps, 'workoutInfo'>;
    trainingPlanVideoScreen: WorkoutVideoProps;
    trainingPlanExerciseCompletedScreen: WorkoutPhaseProps;
  }
}

export const goToWorkoutsScreen = (workoutInfo: WorkoutInfo) => router.open('trainingPlans', { workoutInfo });

export const goToWorkoutVideoScreen = (
  workoutInfo: WorkoutInfo,
  exerciseFromRest: readonly WorkoutVideoItem[] | null,
  hasWarmup: boolean,
) => router.open('trainingPlanVideoScreen', { workoutInfo, exerciseFromRest, hasWarmup });

/** Replaces the shown exercise, so that "back" always leads out of the workout in one step. */
export const refreshWorkoutVideoScreen = (
  workoutInfo: WorkoutInfo,
  exerciseFromRest: readonly WorkoutVideoItem[] | null,
  hasWarmup: boolean,
) => router.replace('trainingPlanVideoScreen', { workoutInfo, exerciseFromRest, hasWarmup });

/** Plays all exercises of a phase, from the first one. */
export const playPhase = ({ workoutInfo, hasWarmup }: WorkoutPhaseProps) =>
  refreshWorkoutVideoScreen(workoutInfo, null, hasWarmup);

export const goToWorkoutCompleteScreen = (workoutInfo: WorkoutInfo, hasWarmup: boolean) =>
  router.open('trainingPlanExerciseCompletedScreen', { workoutInfo, hasWarmup });
