import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate, TrainingPlanOverviewCard, TrainingPlanWorkoutDetail } from 'ui-components';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import { MainButton } from '@/common/buttons/MainButton';
import ScreenHeader from '@/common/components/ScreenHeader';
import { renderPageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { scheduleTrainingPlan } from '@/training/plans/changeTrainingPlan';
import { PlanCatalogueLoad } from '@/training/plans/PlanCatalogueLoad';
import { showActiveTrainingPlanMoreOptions, showLeaveScheduleAlert } from '@/training/plans/planDialogs';
import { SavingLayer } from '@/training/plans/SavingLayer';
import type { PlanOverviewProps } from '@/training/plans/trainingPlanScenes';
import { selectKnownPlans } from '@/training/plans/trainingPlansSlice';
import { weekAndDayTexts } from '@/training/plans/weekAndDayTexts';
import { inWeekOrder, shownWeekDay } from '@/training/plans/weekDays';

const NAME = 'TrainingPlanOverviewScreen';

const track = (label: string) => MixpanelInstance.track(`${NAME}: ${label}`);

const goBack = () => {
  track('Back Press');
  router.pop();
};

/** Lists all workouts of a plan, before it is started and while it is running. */
export const TrainingPlanOverviewScreen = ({
  vendorTrainingPlanId,
  selectedWeekDays = [],
  isOnboarding,
  trainingPlanId,
  closeSchedulePress = router.pop,
}: PlanOverviewProps) => {
  const dispatch = useAppDispatch();
  const plans = useAppSelector(selectKnownPlans);
  const { activeTrainingPlan, isSavingPlan } = useAppSelector((state) => state.trainingPlans);
  useOnMount(() => trackComponentMountEffect(NAME));

  /** The running plan, if this screen shows it. When a plan starts again, it gets a new `trainingPlanID`. */
  const runningPlan =
    activeTrainingPlan?.trainingPlanID === trainingPlanId &&
    activeTrainingPlan?.vendorTrainingPlanID === vendorTrainingPlanId
      ? activeTrainingPlan
      : null;
  const plan = plans.find(({ id }) => id === vendorTrainingPlanId);

  const close = () => {
    track('Close Press');
    showLeaveScheduleAlert(closeSchedulePress);
  };
  const start = async () => {
    track('Start Plan Press');
    const save = scheduleTrainingPlan(vendorTrainingPlanId, selectedWeekDays);
    if (await dispatch(saveOrShowError(save))) {
      closeSchedulePress();
    }
  };
  const rightButton = isOnboarding
    ? ({ rightIcon: 'icon24PxCross', rightIconFunc: close } as const)
    : runningPlan &&
      ({
        rightIcon: 'icon24PxMoreMenu',
        rightIconFunc: () => dispatch(showActiveTrainingPlanMoreOptions(runningPlan)),
      } as const);

  return (
    <SafeAreaScreen testID="trainingPlanOverviewScreen">
      <ScreenHeader
        headerText={translate(isOnboarding ? 'trainingPlanOverviewScreen.plan-overview' : 'common.Details')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={goBack}
        leftAccessibilityLabel="trainingPlanOverviewBackButton"
        {...rightButton}
      />
      {plan ? (
        <FlatList
          data={plan.workouts}
          keyExtractor={({ id }) => id}
          renderScrollComponent={isOnboarding ? undefined : renderPageScroll}
          contentContainerStyle={styles.page}
          ListHeaderComponent={
            <TrainingPlanOverviewCard
              heading={plan.title}
              numberWeeks={plan.numberOfWeeks}
              numberWeeksText={translate('trainingPlanCommon.weeks').toUpperCase()}
              daysPerWeek={plan.workoutsPerWeek}
              daysPerWeekText={translate('trainingPlanCommon.days-week').toUpperCase()}
              minsPerDay={plan.workoutDuration}
              minsPerDayText={translate('trainingPlanCommon.mins-per-day').toUpperCase()}
              tags={inWeekOrder(runningPlan?.weekDays ?? selectedWeekDays).map(shownWeekDay)}
            />
          }
          renderItem={({ item: workout }) => (
            <TrainingPlanWorkoutDetail
              title={workout.title}
              subTitle={workout.sessionAim || workout.description}
              tags={weekAndDayTexts(workout)}
            />
          )}
        />
      ) : (
        <PlanCatalogueLoad />
      )}
      {isOnboarding && (
        <View style={styles.footer}>
          <MainButton primary disabled={isSavingPlan} onPress={start} buttonTestID="trainingPlanStartButton">
            {translate('trainingPlanOverviewScreen.start-plan')}
          </MainButton>
        </View>
      )}
      <SavingLayer />
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: scaleModerate(16), paddingBottom: scaleModerate(24) },
  footer: { paddingHorizontal: scaleModerate(16), paddingVertical: scaleModerate(12) },
});
