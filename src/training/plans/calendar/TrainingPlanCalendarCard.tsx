import { TrainingPlanWorkoutCard } from 'ui-components';
import { translate } from '@/i18n/translate';
import type { TrainingPlanWorkout, WorkoutInfo } from '@/training/plans/TrainingPlan';
import { weekAndDayTexts } from '@/training/plans/weekAndDayTexts';
import { exerciseRowsOf } from '@/training/plans/workout/exerciseRows';
import { goToWorkoutsScreen } from '@/training/plans/workout/workoutScenes';
import { workoutCardProps } from './workoutCardProps';

const warmUpRows = ({ warmUps, warmUpDuration }: TrainingPlanWorkout) =>
  warmUps.length > 0
    ? [
        {
          name: translate('trainingPlanCommon.warmup'),
          setsText: warmUpDuration ? `${warmUpDuration} ${translate('common.Min')}` : undefined,
        },
      ]
    : [];

/** A workout of the user's plan, with the button that starts it. */
export const TrainingPlanCalendarCard = ({ workoutInfo }: { workoutInfo: WorkoutInfo }) => {
  const { workoutDetails, completed } = workoutInfo;
  return (
    <TrainingPlanWorkoutCard
      {...workoutCardProps(workoutInfo)}
      heading={translate('trainingPlanCommon.workout')}
      tags={weekAndDayTexts(workoutDetails)}
      exercises={[...warmUpRows(workoutDetails), ...exerciseRowsOf(workoutDetails)]}
      ctaText={translate(
        completed ? 'trainingPlanCommon.try-workout-again' : 'trainingPlanCommon.start-workout',
      )}
      ctaAction={() => goToWorkoutsScreen(workoutInfo)}
    />
  );
};
