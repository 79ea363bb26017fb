import type { Phase } from './phases';
import { between, type Random } from './random';

const { max, min } = Math;

/** How a player moves in a match. */
export interface RunningStyle {
  /** The share of the time in which the player does not walk, from 0 to 1. */
  mobility: number;
  /** The number of power plays in a match. */
  sprints: number;
  /** The top speed on a good day, in m/s. */
  topSpeed: number;
}

/** A run at this speed or more is a power play. In m/s. */
export const POWER_PLAY_SPEED = 5.5;

const MIN_SPRINT_SPEED = POWER_PLAY_SPEED + 0.2;
const MATCH_SECONDS = 90 * 60;

/** The limits of a player's acceleration, in m/s per second. */
const MAX_ACCELERATION = 2.7;
const MAX_BRAKING = -3;

type Range = readonly [from: number, to: number];

/** The speed that a player keeps between two changes of pace, in m/s, and for how long. */
interface Pace {
  speed: Range;
  seconds: Range;
}

const WALK: Pace = { speed: [0.5, 1.6], seconds: [5, 16] };
const JOG: Pace = { speed: [2, 3.3], seconds: [5, 12] };
const RUN: Pace = { speed: [3.5, 5], seconds: [3, 7] };

/** One speed for each second, in m/s. */
export const speedsOf = (
  phases: readonly Phase[],
  { mobility, sprints, topSpeed }: RunningStyle,
  random: Random,
) => {
  const speeds = new Float32Array(phases.reduce((sum, { seconds }) => sum + seconds, 0));
  let second = 0;
  let speed = 0;

  /** Brings the player closer to a speed in each of the next seconds, and records them. */
  const approachSpeed = (target: number, seconds: number, end: number) => {
    const last = Math.min(second + seconds, end);
    while (second < last) {
      speed += max(MAX_BRAKING, min(MAX_ACCELERATION, (target - speed) * 0.8));
      speeds[second] = speed;
      second += 1;
    }
  };
  const randomIn = ([from, to]: Range) => from + random() * (to - from);
  const secondsToSprint = (effort: number) =>
    (between(random, 0.4, 1.6) * MATCH_SECONDS) / (sprints * effort * effort);

  for (const { seconds, from, to } of phases) {
    const begin = second;
    const end = begin + seconds;
    let nextSprint = begin + secondsToSprint(from) * random();
    while (second < end) {
      const effort = from + ((to - from) * (second - begin)) / seconds;
      if (second >= nextSprint) {
        nextSprint = second + secondsToSprint(effort);
        approachSpeed(between(random, MIN_SPRINT_SPEED, topSpeed), between(random, 2.3, 4.1), end);
      }
      const pace = random() > mobility * effort ? WALK : random() < 0.75 ? JOG : RUN;
      approachSpeed(randomIn(pace.speed) * (0.35 + 0.65 * effort), randomIn(pace.seconds), end);
    }
  }
  return speeds;
};
