import { useEffect, useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import {
  goToTrainingPlanListScreen,
  goToTrainingPlanOverviewDetailsScreen,
} from '@/training/plans/trainingPlanScenes';
import { DeepLinkFrame } from './DeepLinkFrame';

const backHome = () => {
  router.popTo('homeScreen');
};

/** Waits for the player's plans, then hands over to the active one or to the list. */
export const TrainingPlanDeepLinkScreen = () => {
  const { isLoaded, activeTrainingPlan } = useAppSelector(({ trainingPlans }) => trainingPlans);
  const hasHandedOver = useRef(false);
  useEffect(() => {
    if (!isLoaded || hasHandedOver.current) {
      return;
    }
    hasHandedOver.current = true;
    router.pop();
    if (activeTrainingPlan) {
      const { vendorTrainingPlanID, weekDays, trainingPlanID } = activeTrainingPlan;
      goToTrainingPlanOverviewDetailsScreen(vendorTrainingPlanID, weekDays, trainingPlanID);
    } else {
      goToTrainingPlanListScreen(backHome);
    }
  }, [isLoaded, activeTrainingPlan]);
  return (
    <DeepLinkFrame
      name="TrainingPlanDeepLinkScreen"
      headerText={translate('trainingPlansHomeCard.training-plans')}
      isLeftHidden
      isRightHidden
    >
      <ActivityIndicator size="large" color="white" />
    </DeepLinkFrame>
  );
};
