import type { SceneLoader } from '@/core/router/SceneLoader';
import { WorkoutCompleted } from '@/training/plans/workout/WorkoutCompleted';
import { ContentHubArticleScreen } from '@/training/screens/ContentHubArticleScreen';
import { ContentHubScreen } from '@/training/screens/ContentHubScreen';
import { TrainingPlanListScreen } from '@/training/screens/TrainingPlanListScreen';
import { TrainingPlanOverviewScreen } from '@/training/screens/TrainingPlanOverviewScreen';
import { TrainingPlanScheduleScreen } from '@/training/screens/TrainingPlanScheduleScreen';
import { TrainingPlanVideoScreen } from '@/training/screens/TrainingPlanVideoScreen';
import { WearPodScreen } from '@/training/screens/WearPodScreen';

export const trainingScenes = {
  contentHubScreen: () => ContentHubScreen,
  contentHubArticle: () => ContentHubArticleScreen,
  calendarContentHubArticle: () => ContentHubArticleScreen,
  trainingPlanListScreen: () => TrainingPlanListScreen,
  trainingPlanScheduleScreen: () => TrainingPlanScheduleScreen,
  trainingPlanOverviewScreen: () => TrainingPlanOverviewScreen,
  wearPodScreen: () => WearPodScreen,
  trainingPlanVideoScreen: () => TrainingPlanVideoScreen,
  trainingPlanExerciseCompletedScreen: () => WorkoutCompleted,
} satisfies Record<string, SceneLoader>;
