/** Where a phase takes place: the half in which the team attacks one end or the other, a drill, or the bench. */
export type Setting = 'attackUp' | 'attackDown' | 'drill' | 'bench';

/** Part of a recording. */
export interface Phase {
  setting: Setting;
  seconds: number;
  /** The effort at the beginning and at the end of the phase. At kick-off it is 1. */
  from: number;
  to: number;
}

export type Occasion = 'match' | 'training' | 'benchmark';

const MINUTE = 60;
const MAX_HALF_MINUTES = 45;
const BREAK = 15;
const COOL_DOWN = 2;
const MIN_WARM_UP_MINUTES = 3;

/**
 * The minutes of a match within its recording: how long the warm-up and each half last, and when the second half
 * starts.
 */
export const matchTimes = (minutes: number) => {
  const half = Math.min(
    MAX_HALF_MINUTES,
    Math.floor((minutes - BREAK - COOL_DOWN - MIN_WARM_UP_MINUTES) / 2),
  );
  return {
    half,
    warmUp: minutes - 2 * half - BREAK - COOL_DOWN,
    secondHalfStart: minutes - half - COOL_DOWN,
  };
};

const phase = (setting: Setting, minutes: number, from: number, to = from): Phase => ({
  setting,
  seconds: Math.round(minutes * MINUTE),
  from,
  to,
});

const DRILLS = [13, 17, 14, 20];
const PAUSE = 2;

const trainingPhases = (minutes: number) => {
  const phases: Phase[] = [];
  for (let left = minutes; left > 0; ) {
    const drill = Math.min(left, DRILLS[(phases.length / 2) % DRILLS.length] ?? left);
    const pause = Math.min(left - drill, PAUSE);
    phases.push(phase('drill', drill, 0.7, 0.64), phase('bench', pause, 0.1));
    left -= drill + pause;
  }
  return phases;
};

export const phasesOf = (occasion: Occasion, minutes: number): Phase[] => {
  if (occasion === 'training') {
    return trainingPhases(minutes);
  }
  if (occasion === 'benchmark') {
    return [phase('drill', minutes, 1.2, 1)];
  }
  const { half, warmUp } = matchTimes(minutes);
  return [
    phase('drill', warmUp, 0.75),
    phase('attackUp', half, 1, 0.98),
    phase('bench', BREAK, 0.1),
    phase('attackDown', half, 0.95, 0.92),
    phase('bench', COOL_DOWN, 0.5),
  ];
};
