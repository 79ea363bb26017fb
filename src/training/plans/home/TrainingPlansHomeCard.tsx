import { useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { HalvornOneCard, TrainingPlanActiveCard, TrainingPlanHomeCard } from 'ui-components';
import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { LoadingCard } from '@/common/cards/LoadingCard';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { getActiveTrainingPlan } from '@/training/plans/activeTrainingPlan';
import { showActiveTrainingPlanMoreOptions } from '@/training/plans/planDialogs';
import type { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import {
  goToTrainingPlanListScreen,
  goToTrainingPlanOverviewDetailsScreen,
} from '@/training/plans/trainingPlanScenes';
import { selectCanChoosePlan, TRAINING_PLAN_IS_LOADED } from '@/training/plans/trainingPlansSlice';
import { shownWeekDay } from '@/training/plans/weekDays';

const PICTURE = 'Sprinting1';

/** Congratulates the user once on each finished plan. Returns true while it waits for the user's answer. */
const useCongratulation = (plan: ActiveTrainingPlan | null) => {
  const dispatch = useAppDispatch();
  const congratulatedPlanId = useRef<string>(undefined);
  useLayoutEffect(() => {
    if (plan?.isPlanPastEndDate && plan.trainingPlanID !== congratulatedPlanId.current) {
      congratulatedPlanId.current = plan.trainingPlanID;
      dispatch(ATTENTION_WANTED({ kind: 'trainingPlanComplete', plan }));
    }
  }, [dispatch, plan]);
  return useAppSelector(({ attention }) =>
    attention.queue.some(({ kind }) => kind === 'trainingPlanComplete'),
  );
};

const choosePlan = () => {
  MixpanelInstance.track('Home Training Plans Card: Choose a plan selected');
  goToTrainingPlanListScreen(() => router.popTo('homeScreen'));
};

const PlansCard = () => {
  const dispatch = useAppDispatch();
  const { activeTrainingPlan, isPlanKnown, isLoaded, isSavingPlan } = useAppSelector(
    (state) => state.trainingPlans,
  );
  const canChoosePlan = useAppSelector(selectCanChoosePlan);
  const isCongratulationOpen = useCongratulation(activeTrainingPlan);

  const myPlan = translate('trainingPlansHomeCard.my-training-plan');
  if (!isLoaded || isSavingPlan) {
    return <LoadingCard title={myPlan} style={styles.card} />;
  }
  // No other plan is offered, because choosing one would end the plan that the user may be following.
  if (!isPlanKnown) {
    const tryAgain = () => {
      dispatch(TRAINING_PLAN_IS_LOADED(false));
      dispatch(getActiveTrainingPlan());
    };
    return (
      <HalvornOneCard title={myPlan} cardContainerStyle={styles.card}>
        <LoadFailedView onRetry={tryAgain} />
      </HalvornOneCard>
    );
  }
  // The card is hidden during the congratulation. It appears again only if the server could not complete the
  // plan, so that the user can still end it.
  if (isCongratulationOpen) {
    return null;
  }
  if (activeTrainingPlan) {
    const { vendorTrainingPlanID, weekDays, trainingPlanID } = activeTrainingPlan;
    return (
      <TrainingPlanActiveCard
        header={myPlan}
        weekText={translate('trainingPlanCommon.week')}
        dayText={translate('trainingPlanCommon.day')}
        weekDays={weekDays.map(shownWeekDay)}
        activeTrainingPlan={activeTrainingPlan}
        detailsButtonText={translate('trainingPlansHomeCard.details')}
        detailsButtonOnPress={() =>
          goToTrainingPlanOverviewDetailsScreen(vendorTrainingPlanID, trainingPlanID)
        }
        moreOptionsOnPress={() => dispatch(showActiveTrainingPlanMoreOptions(activeTrainingPlan))}
        cardStyle={styles.card}
      />
    );
  }
  return (
    canChoosePlan && (
      <TrainingPlanHomeCard
        header={translate('trainingPlansHomeCard.training-plans')}
        picture={<CachedImageBackground source={PICTURE} style={StyleSheet.absoluteFill} />}
        summary={translate('trainingPlansHomeCard.training-plans-desc')}
        buttonText={translate('trainingPlanListScreen.choose-plan')}
        buttonOnClick={choosePlan}
        cardStyle={styles.card}
      />
    )
  );
};

/** The user's training plan, or an invitation to choose one. */
export const TrainingPlansHomeCard = () => {
  const hasPlans = useAppSelector(({ userData }) => !isStrvSubAccount(userData.userType));
  return hasPlans && <PlansCard />;
};

const styles = StyleSheet.create({ card: { ...homeCardStyle, marginBottom: 16 } });
