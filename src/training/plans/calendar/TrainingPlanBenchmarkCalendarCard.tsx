import { TrainingPlanWorkoutCard } from 'ui-components';
import { showAlert } from '@/common/alerts/alertUtil';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { goToBenchmarkScreenFromCalendar } from '@/leaderboards/benchmarks/goToBenchmarkScreen';
import type { WorkoutInfo } from '@/training/plans/TrainingPlan';
import { markTrainingPlanWorkoutComplete } from '@/training/plans/workout/completeWorkout';
import { workoutCardProps } from './workoutCardProps';

/** A day on which the plan asks for the benchmark test. It counts as done once the test is opened. */
export const TrainingPlanBenchmarkCalendarCard = ({ workoutInfo }: { workoutInfo: WorkoutInfo }) => {
  const dispatch = useAppDispatch();
  const articles = useAppSelector(({ contentHub }) => contentHub.benchmarkContent);
  const { trainingPlanWorkoutID, workoutDetails } = workoutInfo;
  const openTest = () => {
    if (articles.length === 0) {
      showAlert(translate('error.Error'), translate('contentHubArticleScreen.Cannot load article'));
      return;
    }
    dispatch(markTrainingPlanWorkoutComplete(trainingPlanWorkoutID));
    goToBenchmarkScreenFromCalendar(articles, () => router.pop());
  };
  return (
    <TrainingPlanWorkoutCard
      {...workoutCardProps(workoutInfo)}
      heading={translate('trainingPlanCommon.benchmark')}
      tags={workoutDetails.tags}
      descriptionText={workoutDetails.description}
      ctaText={translate('benchmarkDetailsScreen.Take Benchmark Test')}
      ctaAction={openTest}
    />
  );
};
