import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/readers';

/** The catalogue names its plans by numbers or by words. */
export const catalogueId = v.pipe(v.union([v.string(), v.number()]), v.transform(String));

/** A workout on a day of the user's calendar. */
export const CalendarWorkout = v.object({
  trainingPlanWorkoutID: numeric,
  trainingPlanID: maybe(numeric),
  vendorTrainingPlanID: maybe(catalogueId),
  vendorWorkoutID: maybe(catalogueId),
  completed: flag,
});
export type CalendarWorkout = v.InferOutput<typeof CalendarWorkout>;
