import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { ExerciseView } from '@/training/plans/workout/ExerciseView';
import { videoItemsOf } from '@/training/plans/workout/videoItems';
import { WorkoutCompleted } from '@/training/plans/workout/WorkoutCompleted';
import type { WorkoutVideoProps } from '@/training/plans/workout/workoutScenes';

/** A workout or its warm-up, one exercise after the other. */
export const TrainingPlanVideoScreen = ({ workoutInfo, hasWarmup, exerciseFromRest }: WorkoutVideoProps) => {
  const [current, ...next] = exerciseFromRest ?? videoItemsOf(workoutInfo.workoutDetails, hasWarmup);
  return current ? (
    <SafeAreaScreen testID="trainingPlanVideoScreen">
      <ExerciseView
        // The next exercise or phase arrives as new props of the open screen. The new key resets the screen's state.
        key={`${hasWarmup} ${next.length}`}
        workoutInfo={workoutInfo}
        hasWarmup={hasWarmup}
        current={current}
        next={next}
      />
    </SafeAreaScreen>
  ) : (
    <WorkoutCompleted workoutInfo={workoutInfo} hasWarmup={hasWarmup} />
  );
};
