import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { playPhase, type WorkoutPhaseProps } from './workoutScenes';
import { WORKOUT_LEFT } from './workoutSlice';

/** Asks whether to end the workout. */
export const endCurrentWorkoutVideo = (): AppThunk => (dispatch) => {
  MixpanelInstance.track('Training Plan Video Screen: End Workout Option Selected');
  const end = () => {
    dispatch(WORKOUT_LEFT());
    router.popTo('sessionCards');
  };
  alert(
    translate('trainingPlanCommon.end-workout-prompt'),
    translate('trainingPlanCommon.start-workout-over-warning'),
    [
      { text: translate('common.Cancel'), style: 'cancel' },
      { text: translate('trainingPlanCommon.end'), style: 'destructive', onPress: end },
    ],
  );
};

/** Asks whether to restart the current phase: the warm-up, or the exercises after it. */
export const restartWorkoutVideos = (phase: WorkoutPhaseProps) => {
  MixpanelInstance.track('Training Plan Video Screen: Restart Workout Option Selected');
  alert(
    translate('trainingPlanCommon.restart-workout-prompt'),
    translate('trainingPlanCommon.start-from-beginning-warning'),
    [
      { text: translate('common.Cancel'), style: 'cancel' },
      {
        text: translate('trainingPlanCommon.restart'),
        style: 'destructive',
        onPress: () => playPhase(phase),
      },
    ],
  );
};
