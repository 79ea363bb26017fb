import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CheckboxListItem, scaleModerate } from 'ui-components';
import { showAlert } from '@/common/alerts/alertUtil';
import { saveAndShowSuccess } from '@/common/alerts/saveAndShowSuccess';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useUnsavedChanges } from '@/core/router/unsaved';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { pluralKey, translate } from '@/i18n/translate';
import { scheduleTrainingPlan, updateWorkoutSchedule } from '@/training/plans/changeTrainingPlan';
import { showLeaveScheduleAlert } from '@/training/plans/planDialogs';
import { SavingLayer } from '@/training/plans/SavingLayer';
import {
  goToTrainingPlanOverviewDetailsScreen,
  goToTrainingPlanOverviewScreen,
  type PlanScheduleProps,
} from '@/training/plans/trainingPlanScenes';
import { getDaysOfWeek } from '@/training/plans/weekDays';

const NAME = 'TrainingPlanScheduleScreen';

const track = (label: string) => MixpanelInstance.track(`${NAME}: ${label}`);

const goBack = () => {
  track('Back Press');
  router.pop();
};

/** After a restart, opens the plan's details again, because the open ones still show the run that has ended. */
const showRestartedPlan =
  (vendorTrainingPlanId: string): AppThunk =>
  (_dispatch, getState) => {
    if (router.currentScene() === 'trainingPlanOverviewScreen') {
      const { activeTrainingPlan } = getState().trainingPlans;
      goToTrainingPlanOverviewDetailsScreen(vendorTrainingPlanId, activeTrainingPlan?.trainingPlanID);
    }
  };

/**
 * Lets the user choose as many week days as their plan has workouts in a week: for a new plan, for one that starts
 * again, or for other days of a running one.
 */
export const TrainingPlanScheduleScreen = ({
  vendorTrainingPlanId,
  trainingDaysPerWeek,
  closeSchedulePress,
  isChangeScheduleFlow = false,
  restart = false,
}: PlanScheduleProps) => {
  const dispatch = useAppDispatch();
  const isSavingPlan = useAppSelector(({ trainingPlans }) => trainingPlans.isSavingPlan);
  /** The chosen days, in the order in which they were ticked. */
  const [days, setDays] = useState<readonly string[]>([]);
  useUnsavedChanges(() => days.length > 0);
  useOnMount(() => trackComponentMountEffect(NAME));

  const toggle = (name: string) => {
    if (days.includes(name)) {
      setDays(days.filter((day) => day !== name));
    } else if (days.length < trainingDaysPerWeek) {
      setDays([...days, name]);
    }
  };
  const close = () => {
    track('Close Press');
    showLeaveScheduleAlert(closeSchedulePress ?? router.pop);
  };

  const changeSchedule = async () => {
    track('Change Schedule Press');
    if (await dispatch(saveAndShowSuccess(updateWorkoutSchedule(vendorTrainingPlanId, days), router.pop))) {
      showAlert(
        translate('trainingPlanCommon.schedule-changed'),
        translate('trainingPlanCommon.schedule-changed-description'),
      );
    }
  };
  const restartPlan = async () => {
    if (await dispatch(saveAndShowSuccess(scheduleTrainingPlan(vendorTrainingPlanId, days), router.pop))) {
      dispatch(showRestartedPlan(vendorTrainingPlanId));
    }
  };
  const openOverview = () => {
    track('Continue Press');
    goToTrainingPlanOverviewScreen(vendorTrainingPlanId, days, closeSchedulePress);
  };
  const isChange = isChangeScheduleFlow && !restart;
  const startPlan = restart ? restartPlan : openOverview;

  return (
    <SafeAreaScreen testID="trainingPlanScheduleScreen">
      <ScreenHeader
        headerText={translate(
          isChange ? 'trainingPlanCommon.change-schedule' : 'trainingPlanScheduleScreen.setup-schedule',
        )}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={goBack}
        rightIcon={isChange ? undefined : 'icon24PxCross'}
        rightIconFunc={close}
      />
      <ScrollView style={styles.page}>
        <BodyText style={styles.instruction}>
          {translate(
            pluralKey(
              trainingDaysPerWeek,
              'trainingPlanScheduleScreen.setup-schedule-description-one',
              'trainingPlanScheduleScreen.setup-schedule-description-plural',
            ),
            [trainingDaysPerWeek],
          )}
        </BodyText>
        {getDaysOfWeek().map(({ name, getDisplayName }) => (
          <CheckboxListItem
            key={name}
            itemText={getDisplayName().toUpperCase()}
            isSelected={days.includes(name)}
            isDisabled={isSavingPlan}
            onPress={() => toggle(name)}
            accessibilityLabel={getDisplayName()}
            testID={`trainingPlanDay${getDisplayName()}`}
            style={styles.day}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <MainButton
          primary
          disabled={isSavingPlan || days.length !== trainingDaysPerWeek}
          onPress={isChange ? changeSchedule : startPlan}
          buttonTestID="scheduleContinueButton"
        >
          {translate(isChange ? 'common.save' : 'common.Continue')}
        </MainButton>
      </View>
      <SavingLayer />
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: scaleModerate(24) },
  instruction: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    marginBottom: scaleModerate(16),
    textAlign: 'center',
  },
  day: {
    minHeight: scaleModerate(52),
    borderBottomWidth: 1,
    borderBottomColor: appColors.GREYS_GREY_3,
  },
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
