import type { CalendarWorkout } from '@/calendar/CalendarWorkout';
import { useAppSelector } from '@/core/store/hooks';
import {
  TRAINING_PLAN_BENCHMARK_WORKOUT,
  TRAINING_PLAN_WORKOUT,
  type TrainingPlan,
  type WorkoutInfo,
} from '@/training/plans/TrainingPlan';
import { selectKnownPlans } from '@/training/plans/trainingPlansSlice';

/** Adds the plan's details to a workout of the calendar. Null for one that the app can't show. */
export const workoutInfoOf = (
  plans: readonly TrainingPlan[],
  workout: CalendarWorkout,
): WorkoutInfo | null => {
  const plan = plans.find(({ id }) => id === workout.vendorTrainingPlanID);
  const workoutDetails = plan?.workouts.find(({ id }) => id === workout.vendorWorkoutID);
  switch (workoutDetails?.contentType) {
    case TRAINING_PLAN_WORKOUT:
      return { ...workout, workoutDetails, durationMins: plan?.workoutDuration };
    case TRAINING_PLAN_BENCHMARK_WORKOUT:
      return { ...workout, workoutDetails, durationMins: workoutDetails.duration };
    default:
      return null;
  }
};

/**
 * Adds the plans' details to a day's workouts, and leaves out those that the app can't show. A workout that is
 * finished but not sent yet counts as completed.
 */
export const useWorkoutInfos = (workouts: readonly CalendarWorkout[]) => {
  const plans = useAppSelector(selectKnownPlans);
  const unsent = useAppSelector(({ workout }) => workout.unsentWorkouts);
  return workouts.flatMap((workout) => {
    const completed = workout.completed || workout.trainingPlanWorkoutID in unsent;
    return workoutInfoOf(plans, { ...workout, completed }) ?? [];
  });
};
