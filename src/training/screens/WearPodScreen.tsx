import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import pod from '@/common/img/ownBrandPod.png';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { videoItemsOf } from '@/training/plans/workout/videoItems';
import { goToWorkoutVideoScreen, type WorkoutPhaseProps } from '@/training/plans/workout/workoutScenes';
import { selectProgress } from '@/training/plans/workout/workoutSlice';

/** Reminds the player to wear the pod. An interrupted workout continues from here. */
export const WearPodScreen = ({ workoutInfo }: Pick<WorkoutPhaseProps, 'workoutInfo'>) => {
  const { workoutDetails, trainingPlanWorkoutID } = workoutInfo;
  const progress = useAppSelector(selectProgress(trainingPlanWorkoutID));
  const hasWarmup = progress?.hasWarmup ?? workoutDetails.warmUps.length > 0;
  useOnMount(() => trackComponentMountEffect('wearPodScreen'));
  useBlockedBackButton();

  const start = () => {
    const remaining = progress && videoItemsOf(workoutDetails, hasWarmup).slice(-progress.exercisesLeft);
    goToWorkoutVideoScreen(workoutInfo, remaining, hasWarmup);
  };
  return (
    <SafeAreaScreen testID="wearPodScreen">
      <ScreenHeader
        headerText={translate('trainingPlanCommon.get-ready')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={() => router.pop()}
      />
      <ScrollView contentContainerStyle={styles.page}>
        <Image source={pod} style={styles.pod} resizeMode="contain" />
        <BodyText style={styles.heading} isHeading>
          {translate('trainingPlanCommon.wear-your-pod-prompt')}
        </BodyText>
        <BodyText style={styles.text}>{translate('trainingPlanCommon.pod-reminder-prompt')}</BodyText>
        {hasWarmup && (
          <BodyText style={styles.warmup}>{translate('trainingPlanCommon.start-with-warmup')}</BodyText>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <MainButton primary onPress={start}>
          {translate(progress ? 'common.Continue' : 'trainingPlanCommon.start')}
        </MainButton>
      </View>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: scaleModerate(32) },
  pod: { alignSelf: 'center', height: scaleModerate(220), marginBottom: scaleModerate(32) },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1, textAlign: 'center' },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    marginTop: scaleModerate(12),
    textAlign: 'center',
  },
  warmup: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    marginTop: scaleModerate(24),
    textAlign: 'center',
  },
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
