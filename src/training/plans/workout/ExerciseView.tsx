import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { type Caption, TrainingPlanVideoCard } from 'ui-components';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import { webAddress } from '@/common/pictures/webAddress';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { logError } from '@/core/log';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { listenToAppState } from '@/platform/device/appState';
import { lockToPortrait, unlockOrientation } from '@/platform/screen/orientation';
import { allowScreenToSleep } from '@/platform/screen/screenAwake';
import { loadCaptions } from './captions';
import { VideoOptions } from './VideoOptions';
import type { WorkoutVideoItem } from './videoItems';
import { endCurrentWorkoutVideo, restartWorkoutVideos } from './workoutDialogs';
import {
  goToWorkoutCompleteScreen,
  refreshWorkoutVideoScreen,
  type WorkoutPhaseProps,
} from './workoutScenes';
import { WORKOUT_PROGRESSED } from './workoutSlice';

const NAME = 'Workout Video Screen';

/**
 * Players don't touch the phone during an exercise, so the screen must stay on. It may also rotate, to make
 * the video larger.
 */
const keepScreenOn = () => {
  unlockOrientation().catch(logError);
  allowScreenToSleep(false, 'workout').catch(logError);
  return () => {
    lockToPortrait().catch(logError);
    allowScreenToSleep(true, 'workout').catch(logError);
  };
};

const nextLabel = (hasWarmup: boolean, isLast: boolean) => {
  if (hasWarmup) {
    return translate(isLast ? 'trainingPlanCommon.complete-warmup' : 'trainingPlanCommon.next-warmup');
  }
  return translate(isLast ? 'trainingPlanCommon.complete-workout' : 'trainingPlanCommon.next-exercise');
};

/** The captions in the user's language, loaded whenever they are switched on. */
const useCaptions = ({ subtitles }: WorkoutVideoItem) => {
  const dispatch = useAppDispatch();
  const language = useAppSelector(({ userData }) => userData.language)?.slice(0, 2);
  const [captions, setCaptions] = useState<readonly Caption[]>([]);
  const track = subtitles.find((subtitle) => subtitle.language === language);
  const toggle = () => {
    if (captions.length > 0) {
      setCaptions([]);
    } else if (track) {
      dispatch(loadCaptions(track.uri)).then(setCaptions);
    }
  };
  return { captions, toggle: track && toggle };
};

interface ExerciseViewProps extends WorkoutPhaseProps {
  current: WorkoutVideoItem;
  /** The exercises that follow in this phase. */
  next: readonly WorkoutVideoItem[];
}

/** Plays one exercise, of the warm-up if `hasWarmup` is true, else of the workout after it. */
export const ExerciseView = ({ workoutInfo, hasWarmup, current, next }: ExerciseViewProps) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [isPaused, setIsPaused] = useState(false);
  const [isLandscape, setIsLandscape] = useState(false);
  const { captions, toggle: toggleCaptions } = useCaptions(current);

  useOnMount(() => trackComponentMountEffect(NAME));
  useFocusEffect(keepScreenOn);
  useEffect(() => listenToAppState((state) => state === 'background' && setIsPaused(true)), []);

  const workoutId = workoutInfo.trainingPlanWorkoutID;
  const exercisesLeft = next.length + 1;
  useEffect(() => {
    dispatch(WORKOUT_PROGRESSED({ workoutId, hasWarmup, exercisesLeft }));
  }, [dispatch, workoutId, hasWarmup, exercisesLeft]);

  const openNext = () => {
    MixpanelInstance.track(`${NAME}: ${current.name}`);
    if (next.length > 0) {
      refreshWorkoutVideoScreen(workoutInfo, next, hasWarmup);
    } else {
      goToWorkoutCompleteScreen(workoutInfo, hasWarmup);
    }
  };
  const pauseAnd = (action: () => void) => () => {
    setIsPaused(true);
    action();
  };
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    setIsLandscape(width > height);
  };

  return (
    <View style={styles.view} onLayout={measure}>
      <TrainingPlanVideoCard
        // The video stops while another screen covers this one.
        videoUrl={(isFocused && webAddress(current.videoUrl ?? '')) || undefined}
        poster={
          current.imageUrl && (
            <CachedImageBackground source={current.imageUrl} style={StyleSheet.absoluteFill} />
          )
        }
        paused={isPaused}
        onPlay={() => setIsPaused(false)}
        onPause={() => setIsPaused(true)}
        captions={captions}
        options={
          <VideoOptions
            onEnd={pauseAnd(() => dispatch(endCurrentWorkoutVideo()))}
            onRestart={pauseAnd(() => restartWorkoutVideos({ workoutInfo, hasWarmup }))}
            onToggleCaptions={toggleCaptions}
            areCaptionsOn={captions.length > 0}
          />
        }
        heading={current.name}
        tags={current.tags}
        restDetails={current.rest}
        summaryText={translate('trainingPlanCommon.looking-for')}
        details={current.whatWeLookFor}
        ctaText={nextLabel(hasWarmup, next.length === 0)}
        ctaAction={openNext}
        isFullscreen={isLandscape}
      />
    </View>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 } });
