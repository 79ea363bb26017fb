import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import {
  Stepper,
  TrainingPlanActiveCard,
  TrainingPlanCompleteCard,
  TrainingPlanCompleteView,
  TrainingPlanHomeCard,
  TrainingPlanOptionCard,
  TrainingPlanOverviewCard,
  TrainingPlanVideoCard,
  TrainingPlanWorkoutCard,
  TrainingPlanWorkoutDetail,
  TrophyAnimation,
} from 'ui-components';
import { ANIMATION_TYPES, ModAnimator } from '@/common/cards/ModAnimator';
import pitch from '@/common/img/pitchRun.webp';
import { parseData } from '@/core/data/parseData';
import { getFeedbackItems } from '@/training/plans/home/feedbackItems';
import { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import { Example } from '../Example';
import { reportPress } from '../reports';

const picture = <Image source={pitch} style={[StyleSheet.absoluteFill, { width: '100%', height: '100%' }]} />;

const exercises = [
  { name: 'Warmup', setsText: '6 Min' },
  { name: 'Falling Start', setsText: '4 Sets', setDescription: '10 m' },
  {
    name: 'An exercise with a name that is longer than the row',
    setsText: '12 Sets',
    setDescription: '30 sec a side',
  },
];

const runningPlan = (currentWeek: number) =>
  parseData(ActiveTrainingPlan, {
    isActive: true,
    trainingPlanID: 1,
    vendorTrainingPlanID: 1,
    weekDays: ['Monday'],
    currentWeek,
    trainingPlan: {
      id: 1,
      title: 'First to the Ball',
      numberOfWeeks: 3,
      workoutsPerWeek: 2,
      workouts: ['Tempo', 'Strides', 'Turns', 'Brakes', 'Top Speed'].map((title, id) => ({ id, title })),
    },
  });

const Exercise = () => {
  const [isPaused, setIsPaused] = useState(true);
  return (
    <TrainingPlanVideoCard
      videoUrl={undefined}
      poster={picture}
      paused={isPaused}
      onPlay={() => setIsPaused(false)}
      onPause={() => setIsPaused(true)}
      captions={[]}
      options={null}
      heading="Falling Start"
      tags={['4 Sets', '30 sec a side', 'Speed']}
      restDetails="45 SEC Rest Between Sets"
      summaryText="What We're Looking For"
      details={['Lean until you have to step', 'Eyes on the grass for the first three steps']}
      ctaText="Next Exercise"
      ctaAction={reportPress('Next Exercise')}
      isFullscreen={false}
    />
  );
};

export const TrainingPlanSection = () => {
  const plans = [runningPlan(2), runningPlan(9)].flatMap((plan) => plan ?? []);
  return (
    <>
      <Example name="TrainingPlanHomeCard">
        <TrainingPlanHomeCard
          header="Training Plans"
          picture={picture}
          summary="Improve your speed, endurance, and agility."
          buttonText="Choose a Plan"
          buttonOnClick={reportPress('Choose a Plan')}
        />
      </Example>
      <Example name="TrainingPlanActiveCard: in its second week, after its end">
        {plans.map((plan) => (
          <TrainingPlanActiveCard
            key={plan.currentWeek}
            header="My Training Plan"
            weekText="Week"
            dayText="Day"
            weekDays={plan.weekDays}
            activeTrainingPlan={plan}
            detailsButtonText="Details"
            detailsButtonOnPress={reportPress('Details')}
            moreOptionsOnPress={reportPress('more')}
          />
        ))}
      </Example>
      <Example name="Stepper: 1 of 1, 1 of 4, 3 of 5">
        <Stepper currentStep={1} totalSteps={1} />
        <Stepper currentStep={1} totalSteps={4} />
        <Stepper currentStep={3} totalSteps={5} />
      </Example>
      <Example name="TrainingPlanOptionCard">
        <TrainingPlanOptionCard
          heading="Ninety Minutes"
          picture={picture}
          numberWeeksText="6 WEEKS"
          workoutDurationText="30 MIN WORKOUT"
          subText="Run as much in the last quarter of an hour as in the first."
          ctaText="SELECT"
          ctaAction={reportPress('SELECT')}
        />
      </Example>
      <Example name="TrainingPlanOverviewCard, TrainingPlanWorkoutDetail">
        <TrainingPlanOverviewCard
          heading="Ninety Minutes"
          numberWeeks={6}
          numberWeeksText="WEEKS"
          daysPerWeek={2}
          daysPerWeekText="DAYS/WEEK"
          minsPerDay={30}
          minsPerDayText="MINS PER DAY"
          tags={['Monday', 'Thursday']}
        />
        <TrainingPlanWorkoutDetail
          title="Tempo"
          subTitle="A pace that you can hold"
          tags={['Week 1', 'Day 1']}
        />
      </Example>
      <Example name="TrainingPlanWorkoutCard: to do, done">
        {[false, true].map((isComplete) => (
          <TrainingPlanWorkoutCard
            key={String(isComplete)}
            heading="Workout"
            title="Acceleration"
            tags={isComplete ? [] : ['Week 1', 'Day 1']}
            durationText="20 MINS"
            equipment={['Ball', '2 cones']}
            exercises={exercises}
            ctaText="Start Workout"
            ctaAction={reportPress('Start Workout')}
            onShowMorePress={reportPress('more')}
            successTagText="Complete"
            isComplete={isComplete}
          />
        ))}
      </Example>
      <Example name="TrainingPlanVideoCard" height={720}>
        <Exercise />
      </Example>
      <Example name="TrainingPlanCompleteCard" height={640}>
        <TrainingPlanCompleteCard
          animation={<ModAnimator animationType={ANIMATION_TYPES.complete} />}
          heading="Job Done!"
          ctaText="Sync Workout"
          ctaAction={reportPress('Sync Workout')}
          summary={{
            text: 'Workout Summary',
            exercises,
            secondaryButtonText: 'Later',
            secondaryButtonAction: reportPress('Later'),
          }}
        />
      </Example>
      <Example name="TrainingPlanCompleteView">
        <TrainingPlanCompleteView
          animation={<TrophyAnimation />}
          headerText="Congratulations!"
          description="You have completed the Ninety Minutes training plan."
          headingTwoText="How did it go?"
          feedbackItems={getFeedbackItems()}
          ctaText="Done"
          ctaPress={(chosen) => reportPress(chosen?.trackingValue ?? 'nothing chosen')()}
        />
      </Example>
    </>
  );
};
