import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { endTrainingPlan } from './changeTrainingPlan';
import type { ActiveTrainingPlan } from './TrainingPlan';
import {
  goToTrainingPlanChangeScheduleScreen,
  goToTrainingPlanScheduleScreenFromRestart,
} from './trainingPlanScenes';

export const showLeaveScheduleAlert = (onLeave: () => void) =>
  alert(
    translate('trainingPlanCommon.leave-plan-setup'),
    translate('trainingPlanCommon.start-over-prompt'),
    [
      { text: translate('common.return'), style: 'cancel' },
      { text: translate('common.leave'), style: 'destructive', onPress: onLeave },
    ],
    { cancelable: true },
  );

export const calendarWorkoutMoreOptions = (onView: () => void) =>
  showMoreOptions([{ text: translate('trainingPlanCommon.view-training-plan'), onPress: onView }]);

/** Resolves to true when the plan has ended, even if another phone had ended it before. */
const endPlan =
  ({ trainingPlanID }: ActiveTrainingPlan): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    (await dispatch(endTrainingPlan(trainingPlanID))) !== false;

export const endCurrentPlanDialogOption =
  (plan: ActiveTrainingPlan): AppThunk =>
  (dispatch) => {
    if (!dispatch(ensureChangesAllowed())) {
      return;
    }
    MixpanelInstance.track('Training Plan: End Plan Option Selected');
    alert(translate('common.are-you-sure'), translate('trainingPlanCommon.start-over-warning'), [
      { text: translate('common.Cancel'), style: 'cancel' },
      {
        text: translate('trainingPlanCommon.end-plan'),
        style: 'destructive',
        onPress: () => dispatch(saveOrShowError(endPlan(plan))),
      },
    ]);
  };

export const restartCurrentPlanDialogOption =
  (plan: ActiveTrainingPlan): AppThunk =>
  (dispatch) => {
    if (!dispatch(ensureChangesAllowed())) {
      return;
    }
    MixpanelInstance.track('Training Plan: Restart Plan Option Selected');
    const restart = async () => {
      // If another phone has ended the plan, it may have started another one, which a restart would end.
      if (await dispatch(saveOrShowError(endTrainingPlan(plan.trainingPlanID)))) {
        goToTrainingPlanScheduleScreenFromRestart(plan);
      }
    };
    alert(translate('common.are-you-sure'), translate('trainingPlanCommon.restart-warning'), [
      { text: translate('common.Cancel'), style: 'cancel' },
      { text: translate('trainingPlanCommon.restart'), style: 'destructive', onPress: restart },
    ]);
  };

/** Shows what the user can do with the running plan. */
export const showActiveTrainingPlanMoreOptions =
  (plan: ActiveTrainingPlan): AppThunk =>
  (dispatch) => {
    MixpanelInstance.track('Training Plan:: More Options Pressed');
    showMoreOptions([
      {
        text: translate('trainingPlanCommon.end-plan'),
        style: 'destructive',
        onPress: () => dispatch(endCurrentPlanDialogOption(plan)),
      },
      {
        text: translate('trainingPlanCommon.restart-plan'),
        style: 'destructive',
        onPress: () => dispatch(restartCurrentPlanDialogOption(plan)),
      },
      {
        text: translate('trainingPlanCommon.change-schedule'),
        onPress: () => goToTrainingPlanChangeScheduleScreen(plan),
      },
    ]);
  };
