import type { Phase } from './phases';
import { between, type Random } from './random';

const { max, min } = Math;

/** How somebody plays football. */
export interface Style {
  /** Share of the time not spent walking. */
  mobility: number;
  /** Power plays in a match. */
  sprints: number;
  /** Metres a second, on a good day. */
  topSpeed: number;
}

/** A run at this speed or more is a power play. */
export const POWER_PLAY_SPEED = 5.5;

const SLOWEST_PEAK = POWER_PLAY_SPEED + 0.2;
const MATCH_SECONDS = 90 * 60;

/** The limits of a player's acceleration, in m/s per second. */
const HARDEST_START = 2.7;
const HARDEST_STOP = -3;

type Range = readonly [from: number, to: number];

/** The speed and duration between two changes of pace. */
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
  { mobility, sprints, topSpeed }: Style,
  random: Random,
) => {
  const speeds = new Float32Array(phases.reduce((sum, { seconds }) => sum + seconds, 0));
  let second = 0;
  let speed = 0;

  const goOn = (target: number, seconds: number, end: number) => {
    const last = Math.min(second + seconds, end);
    while (second < last) {
      speed += max(HARDEST_STOP, min(HARDEST_START, (target - speed) * 0.8));
      speeds[second] = speed;
      second += 1;
    }
  };
  const within = ([from, to]: Range) => from + random() * (to - from);
  const untilSprint = (effort: number) =>
    (between(random, 0.4, 1.6) * MATCH_SECONDS) / (sprints * effort * effort);

  for (const { seconds, from, to } of phases) {
    const begin = second;
    const end = begin + seconds;
    let nextSprint = begin + untilSprint(from) * random();
    while (second < end) {
      const effort = from + ((to - from) * (second - begin)) / seconds;
      if (second >= nextSprint) {
        nextSprint = second + untilSprint(effort);
        goOn(between(random, SLOWEST_PEAK, topSpeed), between(random, 2.3, 4.1), end);
      }
      const pace = random() > mobility * effort ? WALK : random() < 0.75 ? JOG : RUN;
      goOn(within(pace.speed) * (0.35 + 0.65 * effort), within(pace.seconds), end);
    }
  }
  return speeds;
};
