import { router } from '@/core/router/router';
import type { ActiveTrainingPlan } from './TrainingPlan';

export interface PlanListProps {
  /** Returns to the screen from which the user went to choose a plan. */
  closeSchedulePress: () => void;
}

export interface PlanScheduleProps {
  vendorTrainingPlanId: string;
  trainingDaysPerWeek: number;
  /** As in `PlanListProps`. Without it, closing the screen leads one step back. */
  closeSchedulePress?: () => void;
  /** Whether the user is changing the days of a running plan. */
  isChangeScheduleFlow?: boolean;
  /** Whether the plan was ended to start again from its beginning. */
  restart?: boolean;
}

export interface PlanOverviewProps {
  vendorTrainingPlanId: string;
  /** The chosen days of a plan that is about to be started. A running plan has its own. */
  selectedWeekDays?: readonly string[];
  /** True when the plan is about to be started. */
  isOnboarding: boolean;
  /** Identifies the run of a plan that has been started. */
  trainingPlanId?: string;
  /** As in `PlanListProps`. */
  closeSchedulePress?: () => void;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    trainingPlanOnboarding: PlanListProps;
    trainingPlanListScreen: PlanListProps;
    trainingPlanScheduleScreen: PlanScheduleProps;
    trainingPlanOverview: PlanOverviewProps;
    trainingPlanOverviewScreen: PlanOverviewProps;
  }
}

export const goToTrainingPlanListScreen = (closeSchedulePress: () => void) =>
  router.open('trainingPlanOnboarding', { closeSchedulePress });

export const goToTrainingPlanScheduleScreen = (
  vendorTrainingPlanId: string,
  trainingDaysPerWeek: number,
  closeSchedulePress: () => void,
) =>
  router.open('trainingPlanScheduleScreen', {
    vendorTrainingPlanId,
    trainingDaysPerWeek,
    closeSchedulePress,
  });

export const goToTrainingPlanOverviewScreen = (
  vendorTrainingPlanId: string,
  selectedWeekDays: readonly string[],
  closeSchedulePress?: () => void,
) =>
  router.open('trainingPlanOverviewScreen', {
    vendorTrainingPlanId,
    selectedWeekDays,
    closeSchedulePress,
    isOnboarding: true,
  });

/** Opens the workouts of a plan that is already running. */
export const goToTrainingPlanOverviewDetailsScreen = (
  vendorTrainingPlanId: string,
  trainingPlanId: string | undefined,
) =>
  router.open('trainingPlanOverview', {
    vendorTrainingPlanId,
    trainingPlanId,
    isOnboarding: false,
  });

const scheduleOf = ({ vendorTrainingPlanID, trainingPlan }: ActiveTrainingPlan): PlanScheduleProps => ({
  vendorTrainingPlanId: vendorTrainingPlanID,
  trainingDaysPerWeek: trainingPlan.workoutsPerWeek,
});

export const goToTrainingPlanChangeScheduleScreen = (plan: ActiveTrainingPlan) =>
  router.open('trainingPlanScheduleScreen', { ...scheduleOf(plan), isChangeScheduleFlow: true });

export const goToTrainingPlanScheduleScreenFromRestart = (plan: ActiveTrainingPlan) =>
  router.open('trainingPlanScheduleScreen', { ...scheduleOf(plan), restart: true });
