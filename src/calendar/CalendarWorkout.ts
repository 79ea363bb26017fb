import * as v from 'valibot';
import { flag, maybe } from '@/core/data/schemas';

/** The id of a plan or a workout, which may be a number or a string. The app only compares it and sends it back. */
export const opaqueId = v.pipe(v.union([v.string(), v.number()]), v.transform(String));

/** A workout on a day of the user's calendar. */
export const CalendarWorkout = v.object({
  trainingPlanWorkoutID: opaqueId,
  trainingPlanID: maybe(opaqueId),
  vendorTrainingPlanID: maybe(opaqueId),
  vendorWorkoutID: maybe(opaqueId),
  completed: flag,
});
export type CalendarWorkout = v.InferOutput<typeof CalendarWorkout>;
