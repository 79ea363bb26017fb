import type { TrainingPlanWorkout } from '@/training/plans/TrainingPlan';
import { getSetsText } from './videoItems';

/** A workout's exercises, a line each. */
export const exerciseRowsOf = ({ exercises }: TrainingPlanWorkout) =>
  exercises.map(({ title, sets, reps }) => ({
    name: title,
    setsText: sets === undefined ? undefined : getSetsText(sets),
    setDescription: reps,
  }));
