import type { TrainingPlanWorkout } from '@/training/plans/TrainingPlan';
import { getSetsText } from './videoItems';

/** Returns a row for each exercise of a workout. */
export const exerciseRowsOf = ({ exercises }: TrainingPlanWorkout) =>
  exercises.map(({ title, sets, reps }) => ({
    name: title,
    setsText: sets === undefined ? undefined : getSetsText(sets),
    setDescription: reps,
  }));
