import { TRAINING_PLAN_BENCHMARK_WORKOUT, type WorkoutInfo } from '@/training/plans/TrainingPlan';
import { TrainingPlanBenchmarkCalendarCard } from './TrainingPlanBenchmarkCalendarCard';
import { TrainingPlanCalendarCard } from './TrainingPlanCalendarCard';

/** A workout on its day in the calendar. */
export const TrainingPlanCalendarCardWrapper = ({ workoutInfo }: { workoutInfo: WorkoutInfo }) =>
  workoutInfo.workoutDetails.contentType === TRAINING_PLAN_BENCHMARK_WORKOUT ? (
    <TrainingPlanBenchmarkCalendarCard workoutInfo={workoutInfo} />
  ) : (
    <TrainingPlanCalendarCard workoutInfo={workoutInfo} />
  );
