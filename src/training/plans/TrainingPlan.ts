import * as v from 'valibot';
import { type CalendarWorkout, opaqueId } from '@/calendar/CalendarWorkout';
import { countUpTo, flag, listOrEmpty, maybe, numeric, yesOrNo } from '@/core/data/schemas';

export const TRAINING_PLAN_WORKOUT = 'trainingPlanWorkout';
/** A day on which the player takes the benchmark test. */
export const TRAINING_PLAN_BENCHMARK_WORKOUT = 'trainingPlanBenchmarkWorkout';

const text = maybe(v.string());

const Subtitles = v.object({
  /** Two letters, such as "en". */
  language: v.string(),
  uri: v.string(),
});

export const TrainingPlanExercise = v.object({
  title: v.string(),
  videoUrl: text,
  /** Shown until the video plays, and if there is none. */
  imageUrl: text,
  sets: maybe(numeric),
  /** The repetitions in each set. It can also be a time or a distance, such as "30 sec". */
  reps: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
  /** Seconds between the sets. */
  rest: maybe(numeric),
  whatWeLookFor: listOrEmpty(v.string()),
  tags: listOrEmpty(v.string()),
  subtitles: listOrEmpty(Subtitles),
});
export type TrainingPlanExercise = v.InferOutput<typeof TrainingPlanExercise>;

export const TrainingPlanWorkout = v.object({
  id: opaqueId,
  contentType: text,
  /** Empty if missing: the workout must keep its place in the plan, by which it is paired with a week day. */
  title: v.optional(v.fallback(v.string(), ''), ''),
  sessionAim: text,
  description: text,
  weekNumber: maybe(numeric),
  dayNumber: maybe(numeric),
  /** Minutes. Only benchmark tests have it; for all others the plan's `workoutDuration` counts. */
  duration: maybe(numeric),
  equipment: listOrEmpty(v.string()),
  tags: listOrEmpty(v.string()),
  /** Minutes of all warm-ups. */
  warmUpDuration: maybe(numeric),
  warmUps: listOrEmpty(TrainingPlanExercise),
  exercises: listOrEmpty(TrainingPlanExercise),
});
export type TrainingPlanWorkout = v.InferOutput<typeof TrainingPlanWorkout>;

export const TrainingPlan = v.object({
  id: opaqueId,
  title: v.string(),
  subTitle: text,
  numberOfWeeks: countUpTo(52),
  /** Minutes. */
  workoutDuration: maybe(numeric),
  workoutsPerWeek: countUpTo(14),
  mediaUrl: text,
  /** The workouts of the first week come first. */
  workouts: listOrEmpty(TrainingPlanWorkout),
});
export type TrainingPlan = v.InferOutput<typeof TrainingPlan>;

/** The plan that the user follows. */
export const ActiveTrainingPlan = v.pipe(
  v.object({
    /** Required: a player with a running plan must not be offered another one, which would end it. */
    isActive: yesOrNo,
    isPlanPastEndDate: flag,
    /** Identifies this run of the plan. The plan itself is identified by `vendorTrainingPlanID`. */
    trainingPlanID: opaqueId,
    vendorTrainingPlanID: opaqueId,
    /**
     * English names of week days, one for each workout of a week. If one is damaged, all are dropped: the others
     * would be paired with the wrong workouts.
     */
    weekDays: v.optional(v.fallback(v.array(v.string()), []), []),
    currentWeek: v.optional(v.fallback(numeric, 1), 1),
    trainingPlan: v.omit(TrainingPlan, ['id']),
  }),
  v.transform(({ trainingPlan, ...run }) => ({
    ...run,
    trainingPlan: { ...trainingPlan, id: run.vendorTrainingPlanID },
  })),
);
export type ActiveTrainingPlan = v.InferOutput<typeof ActiveTrainingPlan>;

/** A workout of the calendar, with its details from the plan. */
export interface WorkoutInfo extends CalendarWorkout {
  workoutDetails: TrainingPlanWorkout;
  durationMins: number | undefined;
}
