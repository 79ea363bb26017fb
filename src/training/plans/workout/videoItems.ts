import { translate } from '@/i18n/translate';
import type { TrainingPlanExercise, TrainingPlanWorkout } from '@/training/plans/TrainingPlan';

/** One exercise as the workout's screen shows it. */
export interface WorkoutVideoItem
  extends Pick<TrainingPlanExercise, 'videoUrl' | 'imageUrl' | 'whatWeLookFor' | 'subtitles'> {
  name: string;
  rest: string | null;
  /** The number of sets, the repetitions, then the exercise's own tags. */
  tags: readonly string[];
}

export const getSetsText = (sets: number) =>
  `${sets} ${translate(sets > 1 ? 'trainingPlanCommon.sets' : 'trainingPlanCommon.set')}`;

const toVideoItem = ({
  title,
  sets,
  reps = '',
  rest,
  tags,
  ...exercise
}: TrainingPlanExercise): WorkoutVideoItem => ({
  ...exercise,
  name: title,
  rest: rest ? `${rest} ${translate('trainingPlanCommon.rest-period')}` : null,
  tags: [sets === undefined ? '' : getSetsText(sets), reps, ...tags],
});

/** The warm-ups, or the exercises after them. */
export const videoItemsOf = ({ warmUps, exercises }: TrainingPlanWorkout, hasWarmup: boolean) =>
  (hasWarmup ? warmUps : exercises).map(toVideoItem);
