import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { TrainingPlanCompleteCard } from 'ui-components';
import { ANIMATION_TYPES, ModAnimator } from '@/common/cards/ModAnimator';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { markTrainingPlanWorkoutComplete } from './completeWorkout';
import { exerciseRowsOf } from './exerciseRows';
import { endCurrentWorkoutVideo, restartWorkoutVideos } from './workoutDialogs';
import { playPhase, type WorkoutPhaseProps } from './workoutScenes';
import { WORKOUT_LEFT } from './workoutSlice';

const NAME = 'Workout Completed Screen';

const leave = () => router.popTo('sessionCards');

const animation = <ModAnimator animationType={ANIMATION_TYPES.complete} />;

/** The screen after the warm-up, or after the whole workout. */
export const WorkoutCompleted = ({ workoutInfo, hasWarmup }: WorkoutPhaseProps) => {
  const dispatch = useAppDispatch();
  const view = useRef<ShareableViewHandle>(null);
  useOnMount(() => trackComponentMountEffect(NAME));

  const { trainingPlanWorkoutID } = workoutInfo;
  useEffect(() => {
    if (!hasWarmup) {
      dispatch(markTrainingPlanWorkoutComplete(trainingPlanWorkoutID));
      dispatch(WORKOUT_LEFT());
    }
  }, [dispatch, hasWarmup, trainingPlanWorkoutID]);

  const share = () => {
    MixpanelInstance.track(`${NAME}: Share Press`);
    shareView(view.current, 'Workout Completed', 'Workout Completed');
  };
  const syncPod = () => {
    leave();
    router.open('tracker');
  };
  const header = hasWarmup
    ? ({
        headerText: translate('trainingPlanCommon.get-ready'),
        leftIconFunc: () => dispatch(endCurrentWorkoutVideo()),
        rightIcon: 'restart',
        rightIconFunc: () => restartWorkoutVideos({ workoutInfo, hasWarmup }),
      } as const)
    : ({
        headerText: translate('trainingPlanCommon.workout'),
        leftIconFunc: leave,
        rightIcon: 'icon24PxShare',
        rightIconFunc: share,
      } as const);

  return (
    <SafeAreaScreen testID="trainingPlanExerciseCompletedScreen">
      <ShareableView ref={view} style={styles.view}>
        <ScreenHeader {...header} leftIcon="icon24PxCross" />
        {hasWarmup ? (
          <TrainingPlanCompleteCard
            animation={animation}
            heading={translate('trainingPlanCommon.warmup-complete')}
            warmupText={translate('trainingPlanCommon.do-workout')}
            ctaText={translate('common.Continue')}
            ctaAction={() => playPhase({ workoutInfo, hasWarmup: false })}
          />
        ) : (
          <TrainingPlanCompleteCard
            animation={animation}
            heading={translate('trainingPlanCommon.job-done')}
            summary={{
              text: translate('trainingPlanCommon.workout-summary'),
              exercises: exerciseRowsOf(workoutInfo.workoutDetails),
              secondaryButtonText: translate('common.later'),
              secondaryButtonAction: leave,
            }}
            ctaText={translate('trainingPlanCommon.sync-workout')}
            ctaAction={syncPod}
          />
        )}
      </ShareableView>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 } });
