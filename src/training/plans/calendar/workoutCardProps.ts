import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { translate } from '@/i18n/translate';
import { calendarWorkoutMoreOptions } from '@/training/plans/planDialogs';
import type { WorkoutInfo } from '@/training/plans/TrainingPlan';
import { goToTrainingPlanOverviewDetailsScreen } from '@/training/plans/trainingPlanScenes';

const styles = StyleSheet.create({
  card: { marginHorizontal: '5%', marginBottom: scaleModerate(16) },
});

/** The properties that the cards of all workouts share. */
export const workoutCardProps = ({
  workoutDetails: { title, equipment },
  durationMins,
  completed,
  vendorTrainingPlanID = '',
  trainingPlanID,
}: WorkoutInfo) => ({
  title,
  equipment,
  durationText: durationMins === undefined ? '' : `${durationMins} ${translate('common.Mins').toUpperCase()}`,
  isComplete: completed,
  successTagText: translate('common.complete'),
  onShowMorePress: () =>
    calendarWorkoutMoreOptions(() =>
      goToTrainingPlanOverviewDetailsScreen(vendorTrainingPlanID, trainingPlanID),
    ),
  style: styles.card,
});
