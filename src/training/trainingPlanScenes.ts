import { router } from '@/core/router/router';
import type { ActiveTrainingPlan } from './trainingPlansSlice';

interface TrainingPlanProps {
  vendorTrainingPlanId: number;
  selectedWeekDays: readonly string[];
  trainingPlanId: number;
  closeSchedulePress: () => void;
  isOnboarding: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    trainingPlanOverview: TrainingPlanProps;
    trainingPlanOnboarding: { closeSchedulePress: () => void };
  }
}

export const goToTrainingPlanOverviewDetailsScreen = (
  { vendorTrainingPlanID, weekDays, trainingPlanID }: ActiveTrainingPlan,
  closeSchedulePress: () => void,
) =>
  router.open('trainingPlanOverview', {
    vendorTrainingPlanId: vendorTrainingPlanID,
    selectedWeekDays: weekDays,
    trainingPlanId: trainingPlanID,
    closeSchedulePress,
    isOnboarding: false,
  });

export const goToTrainingPlanListScreen = (closeSchedulePress: () => void) =>
  router.open('trainingPlanOnboarding', { closeSchedulePress });
