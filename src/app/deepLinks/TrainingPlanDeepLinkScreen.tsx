import { useEffect, useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { useLoad } from '@/common/loading/useLoad';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getAllTrainingPlans } from '@/training/plans/allTrainingPlans';
import {
  goToTrainingPlanListScreen,
  goToTrainingPlanOverviewDetailsScreen,
} from '@/training/plans/trainingPlanScenes';
import { selectCanChoosePlan } from '@/training/plans/trainingPlansSlice';
import { DeepLinkFrame } from './DeepLinkFrame';

const backHome = () => {
  router.popTo('homeScreen');
};

/**
 * Waits for the player's plans, then opens the active plan or the list. If neither can be shown, the user stays on
 * the home screen, where a card gives the reason.
 */
export const TrainingPlanDeepLinkScreen = () => {
  const { isLoaded, activeTrainingPlan, trainingPlans } = useAppSelector((state) => state.trainingPlans);
  const canChoosePlan = useAppSelector(selectCanChoosePlan);
  const listStatus = useLoad(getAllTrainingPlans).status;
  const needsList = activeTrainingPlan === null && trainingPlans.length === 0;
  const isReady = isLoaded && !(needsList && listStatus === 'loading');
  /** This screen stays for a moment after it has opened the next one, and must not do so again. */
  const hasRedirected = useRef(false);
  useEffect(() => {
    if (!isReady || hasRedirected.current) {
      return;
    }
    hasRedirected.current = true;
    router.pop();
    if (activeTrainingPlan) {
      const { vendorTrainingPlanID, trainingPlanID } = activeTrainingPlan;
      goToTrainingPlanOverviewDetailsScreen(vendorTrainingPlanID, trainingPlanID);
    } else if (canChoosePlan) {
      goToTrainingPlanListScreen(backHome);
    }
  }, [isReady, activeTrainingPlan, canChoosePlan]);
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
