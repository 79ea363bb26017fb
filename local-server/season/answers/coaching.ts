import type { AdviceCard, RecoveryTip, RecoveryWorkout } from '@/calendar/AdviceCard';
import { oneOf, seededRandom } from '../recording/random';
import type { Session } from '../Session';
import type { Target } from './history';

type Level = 'LOW' | 'OPTIMAL' | 'HIGH';

const LOAD: Readonly<Record<Level, string>> = {
  LOW: 'You covered less ground than usual. That is fine before a match; add a short run if you feel fresh.',
  OPTIMAL: 'You covered just the ground that keeps you fit without wearing you out.',
  HIGH: 'You covered more ground than usual. Eat well tonight and keep tomorrow easy.',
};

const INTENSITY: Readonly<Record<Level, string>> = {
  LOW: 'You moved at a slower pace than usual. That is fine on an easy day; rest less between the drills next time.',
  OPTIMAL: 'You kept a pace that makes you fitter.',
  HIGH: 'You kept a higher pace than usual. Stretch today, and sleep on it.',
};

/** The target of a match is a single value, and up to a tenth more still counts as optimal. */
const levelOf = (value: number, { min, max }: Target): Level => {
  if (value < min) {
    return 'LOW';
  }
  return value > Math.max(max, min * 1.1) ? 'HIGH' : 'OPTIMAL';
};

const createRater = (messages: typeof LOAD) => (value: number, target: Target) => {
  const performance = levelOf(value, target);
  return { performance, trevaniMessage: messages[performance] };
};

export const loadOf = createRater(LOAD);
export const intensityOf = createRater(INTENSITY);

type Choice<Card> = readonly [Omit<Card, 'cardType'>, ...Omit<Card, 'cardType'>[]];

/** `imageUrl` is the name of a picture that the app contains. */
const TIPS: Choice<RecoveryTip> = [
  {
    title: 'Cool down in cold water',
    description:
      'Ten minutes in cold water take the heaviness out of your legs. Keep moving while you are in it.',
    tag: 'Recovery',
    imageUrl: 'ColdWaterTherapy1.jpg',
  },
  {
    title: 'Refill within the hour',
    description: 'Muscles store most in the first hour after you stop. Fruit and a sandwich will do.',
    tag: 'Nutrition',
    imageUrl: 'HomeSmart69.jpg',
  },
  {
    title: 'An hour more of sleep',
    description: 'Nothing repairs you better than sleep. Put the phone away early tonight.',
    tag: 'Recovery',
    imageUrl: 'Sleep2.jpg',
  },
  {
    title: 'Loosen what worked hardest',
    description: 'Calves, hips and the backs of your thighs: half a minute each, twice, without bouncing.',
    tag: 'Recovery',
    imageUrl: 'Stretching3.jpg',
  },
];

const WORKOUTS: Choice<RecoveryWorkout> = [
  {
    activity: 'Easy spin on the bike',
    subHeading: 'Gets the blood moving without loading your joints',
    duration: "25'",
    intensity: 'Low',
    within: '24 hrs',
    imageUrl: 'CyclingIndoor2.jpg',
    exercises: [
      {
        activity: 'Warm-up',
        title: 'Roll in a light gear',
        duration: "5'",
        rep: '1 ×',
        imageUrl: 'CyclingIndoor1.jpg',
      },
      {
        activity: 'Ride',
        title: 'Steady, able to talk',
        duration: "15'",
        rep: '1 ×',
        imageUrl: 'CyclingIndoor2.jpg',
      },
      {
        activity: 'Stretching',
        title: 'Thighs and calves',
        duration: "5'",
        rep: '2 ×',
        imageUrl: 'Stretching2.jpg',
      },
    ],
  },
  {
    activity: 'Swim and stretch',
    subHeading: 'Lets your legs float and your back grow long',
    duration: "30'",
    intensity: 'Low',
    within: '48 hrs',
    imageUrl: 'Swimming4.jpg',
    exercises: [
      {
        activity: 'Swimming',
        title: 'Any stroke, without hurry',
        duration: "20'",
        rep: '1 ×',
        imageUrl: 'Swimming4.jpg',
      },
      {
        activity: 'Stretching',
        title: 'Hips and shoulders',
        duration: "10'",
        rep: '2 ×',
        imageUrl: 'Stretching4.jpg',
      },
    ],
  },
];

/** Returns one tip and one workout. `playerRating` is above 0 if the tip helped, below 0 if not. */
export const adviceAfter = ({ sessionId }: Session, playerRating: number): AdviceCard[] => {
  const random = seededRandom(sessionId);
  return [
    { cardType: 1, ...oneOf(random, TIPS), playerRating },
    { cardType: 2, ...oneOf(random, WORKOUTS), tag: 'Load Management', timeframeHeading: 'Within' },
  ];
};
