import type * as v from 'valibot';
import type { TrainingPlan, TrainingPlanExercise, TrainingPlanWorkout } from '@/training/plans/TrainingPlan';

interface Exercise extends v.InferInput<typeof TrainingPlanExercise> {
  sets: number;
  whatWeLookFor: string[];
}

interface Workout extends v.InferInput<typeof TrainingPlanWorkout> {
  warmUps?: Exercise[];
  exercises?: Exercise[];
}

export interface Plan extends v.InferInput<typeof TrainingPlan> {
  numberOfWeeks: number;
  workoutsPerWeek: number;
  workouts: Workout[];
}

/** Exercises have no videos, so the app shows their pictures. */
const newExercise = (
  title: string,
  imageUrl: string,
  sets: number,
  reps: string,
  rest: number,
  ...whatWeLookFor: string[]
): Exercise => ({ title, imageUrl, sets, reps, rest, whatWeLookFor, tags: [], subtitles: [] });

const easyJog = newExercise(
  'Easy Jog',
  'Running4',
  1,
  '3 min',
  0,
  'Breathe through your nose',
  'Loose shoulders',
);
const legSwings = newExercise(
  'Leg Swings',
  'HomeSmart79',
  1,
  '10 a side',
  0,
  'Stand tall, hold on to a post',
  'Swing from the hip, not from the back',
);
const walkingLunges = newExercise(
  'Walking Lunges',
  'Stretching1',
  1,
  '12 steps',
  0,
  'Long steps, upright chest',
  'The back knee stops just above the grass',
);
const highKnees = newExercise(
  'High Knees',
  'HomeSmart80',
  2,
  '20 m',
  15,
  'Knees up to the hips',
  'Quick, quiet feet',
);

const fallingStart = newExercise(
  'Falling Start',
  'HomeSmart81',
  4,
  '10 m',
  45,
  'Lean until you have to step',
  'Push the ground away behind you',
  'Eyes on the grass for the first three steps',
);
const flyingSprint = newExercise(
  'Flying Sprint',
  'Sprinting3',
  4,
  '20 m',
  90,
  'Build up over 20 metres first',
  'Tall hips, relaxed jaw',
  'Let it roll out, do not brake hard',
);
const splitSquat = newExercise(
  'Split Squat',
  'HomeSmart85',
  3,
  '8 a side',
  45,
  'Weight on the front heel',
  'Down slowly, up fast',
);
const pogoJumps = newExercise(
  'Pogo Jumps',
  'HomeSmart78',
  3,
  '20 sec',
  40,
  'Stiff ankles, straight knees',
  'As little time on the ground as you can',
);
const shuttle = newExercise(
  'Box to Box',
  'PitchSessionRunningBased2',
  5,
  '60 sec',
  60,
  'From one penalty box to the other and back',
  'The last run is as fast as the first',
);
const tempoRun = newExercise(
  'Tempo Run',
  'Running1',
  3,
  '4 min',
  90,
  'You can say a short sentence, not a long one',
  'Even steps, also at the end',
);
const strides = newExercise(
  'Strides',
  'Running6',
  6,
  '80 m',
  30,
  'Fast, but never strained',
  'Walk back for rest',
);
const lateralShuffle = newExercise(
  'Lateral Shuffle',
  'HomeSmart82',
  4,
  '15 sec',
  30,
  'Stay low, hips level',
  'Feet never touch or cross',
);
const figureOfEight = newExercise(
  'Figure of Eight',
  'HomeSmart94',
  4,
  '20 sec',
  40,
  'Two cones, five metres apart',
  'Small steps into the turn, big ones out of it',
);
const stopAndGo = newExercise(
  'Stop and Go',
  'HomeSmart83',
  5,
  '15 m',
  45,
  'Brake in three steps, chest over your knees',
  'Off again before you stand still',
);
const ballTouches = newExercise(
  'Toe Taps',
  'HomeSmart84',
  3,
  '30 sec',
  30,
  'On your toes',
  'Look up at every third touch',
);
const sidePlank = newExercise(
  'Side Plank',
  'HomeSmart86',
  3,
  '30 sec a side',
  30,
  'One line from head to heels',
  'Hips forward',
);
const bridge = newExercise(
  'One-Leg Bridge',
  'HomeSmart87',
  3,
  '10 a side',
  30,
  'Press through the heel',
  'Hips stay level at the top',
);
const hipOpener = newExercise(
  'Hip Opener',
  'HomeSmart88',
  2,
  '45 sec a side',
  0,
  'Sink a little with every breath out',
  'No pain in the knee',
);

interface Template {
  title: string;
  sessionAim: string;
  equipment?: string[];
  exercises: readonly Exercise[];
}

const shortWarmUp = [easyJog, legSwings, highKnees];
const longWarmUp = [easyJog, legSwings, walkingLunges, highKnees];

/** Each week has one workout of each template. In every second week, each exercise has one more set. */
const workoutsOf = (
  planId: number,
  numberOfWeeks: number,
  templates: readonly Template[],
  warmUps: readonly Exercise[],
): Workout[] =>
  Array.from({ length: numberOfWeeks }, (_, week) =>
    templates.map(
      ({ title, sessionAim, equipment = [], exercises }, day): Workout => ({
        id: planId * 100 + week * templates.length + day + 1,
        contentType: 'trainingPlanWorkout',
        title,
        sessionAim,
        weekNumber: week + 1,
        dayNumber: day + 1,
        equipment,
        tags: [],
        warmUpDuration: warmUps.length > 0 ? 6 : undefined,
        warmUps: [...warmUps],
        exercises: exercises.map((exercise) => ({ ...exercise, sets: exercise.sets + (week % 2) })),
      }),
    ),
  ).flat();

const benchmarkDay = (planId: number, weekNumber: number, dayNumber: number): Workout => ({
  id: planId * 100 + 99,
  contentType: 'trainingPlanBenchmarkWorkout',
  title: 'How fast are you now?',
  description:
    'Take the benchmark test on the pitch where you took the last one, and see what these weeks have done for you.',
  weekNumber,
  dayNumber,
  duration: 40,
  equipment: ['Pod', '8 cones'],
  tags: ['Test day'],
});

const speed: Plan = {
  id: 11,
  title: 'First to the Ball',
  subTitle: 'Quicker first steps and a higher top speed, with a test at the end.',
  numberOfWeeks: 4,
  workoutDuration: 20,
  workoutsPerWeek: 3,
  mediaUrl: 'Sprinting2',
  workouts: [
    ...workoutsOf(
      11,
      4,
      [
        {
          title: 'Acceleration',
          sessionAim: 'Win the first five metres',
          equipment: ['2 cones'],
          exercises: [fallingStart, splitSquat, stopAndGo],
        },
        {
          title: 'Spring in Your Step',
          sessionAim: 'Stronger feet and calves',
          exercises: [pogoJumps, bridge, fallingStart],
        },
        {
          title: 'Top Speed',
          sessionAim: 'Run tall and relaxed at full pace',
          equipment: ['4 cones'],
          exercises: [flyingSprint, pogoJumps, strides],
        },
      ],
      longWarmUp,
    ).slice(0, -1),
    benchmarkDay(11, 4, 3),
  ],
};

const endurance: Plan = {
  id: 12,
  title: 'Ninety Minutes',
  subTitle: 'Run as much in the last quarter of an hour as in the first.',
  numberOfWeeks: 6,
  workoutDuration: 30,
  workoutsPerWeek: 2,
  mediaUrl: 'Running1',
  workouts: workoutsOf(
    12,
    6,
    [
      { title: 'Tempo', sessionAim: 'A pace that you can hold', exercises: [tempoRun, strides] },
      {
        title: 'Box to Box',
        sessionAim: 'Recover while you are running',
        equipment: ['4 cones'],
        exercises: [shuttle, sidePlank],
      },
    ],
    shortWarmUp,
  ),
};

const agility: Plan = {
  id: 13,
  title: 'Quick Feet',
  subTitle: 'Turn, stop and go again before your opponent does.',
  numberOfWeeks: 3,
  workoutDuration: 15,
  workoutsPerWeek: 4,
  mediaUrl: 'PitchSessionDribblingBased1',
  workouts: workoutsOf(
    13,
    3,
    [
      {
        title: 'Side to Side',
        sessionAim: 'Stay in front of your man',
        equipment: ['2 cones'],
        exercises: [lateralShuffle, sidePlank],
      },
      {
        title: 'Turns',
        sessionAim: 'Lose no speed in a change of direction',
        equipment: ['2 cones'],
        exercises: [figureOfEight, stopAndGo],
      },
      {
        title: 'With the Ball',
        sessionAim: 'The same feet, now with a ball',
        equipment: ['Ball'],
        exercises: [ballTouches, figureOfEight],
      },
      { title: 'Brakes', sessionAim: 'Stop safely', exercises: [stopAndGo, splitSquat] },
    ],
    shortWarmUp,
  ),
};

const recovery: Plan = {
  id: 14,
  title: 'The Day After',
  subTitle: 'Once a week: hips, hamstrings and core, so that you are fresh for the next match.',
  numberOfWeeks: 4,
  workoutDuration: 25,
  workoutsPerWeek: 1,
  mediaUrl: 'Stretching2',
  workouts: workoutsOf(
    14,
    4,
    [
      {
        title: 'Loosen Up',
        sessionAim: 'Move well again after a match',
        equipment: ['Mat'],
        exercises: [hipOpener, bridge, sidePlank, legSwings],
      },
    ],
    [],
  ),
};

export const trainingPlans: readonly Plan[] = [speed, endurance, agility, recovery];
