import { POWER_PLAY_SPEED } from './recording/speeds';

const { max } = Math;

/** A part of a recording, in seconds from its start. The second `to` is no longer part of it. */
export interface Span {
  from: number;
  to: number;
}

export interface PowerPlay extends Span {
  /** The highest speed of the power play, in m/s. */
  speed: number;
  metres: number;
}

export const powerPlaysIn = (speeds: Float32Array, { from, to }: Span) => {
  const found: PowerPlay[] = [];
  let current: PowerPlay | null = null;
  for (let second = from; second < to; second += 1) {
    const speed = speeds[second] ?? 0;
    if (speed < POWER_PLAY_SPEED) {
      current = null;
      continue;
    }
    if (!current) {
      current = { from: second, to: second, speed: 0, metres: 0 };
      found.push(current);
    }
    current.to = second + 1;
    current.speed = Math.max(current.speed, speed);
    current.metres += speed;
  }
  return found;
};

/** A session's figures. Distances are in metres, and the top speed is in metres a second. */
export interface Figures {
  seconds: number;
  distance: number;
  topSpeed: number;
  powerPlays: number;
  sprintDistance: number;
}

const NO_FIGURES: Figures = { seconds: 0, distance: 0, topSpeed: 0, powerPlays: 0, sprintDistance: 0 };

export const figuresOf = (speeds: Float32Array, span: Span): Figures => {
  const powerPlays = powerPlaysIn(speeds, span);
  let distance = 0;
  let topSpeed = 0;
  for (let second = span.from; second < span.to; second += 1) {
    const speed = speeds[second] ?? 0;
    distance += speed;
    topSpeed = max(topSpeed, speed);
  }
  return {
    seconds: span.to - span.from,
    distance,
    topSpeed,
    powerPlays: powerPlays.length,
    sprintDistance: powerPlays.reduce((sum, { metres }) => sum + metres, 0),
  };
};

export const addFigures = (parts: readonly Figures[]) =>
  parts.reduce(
    (sum, part) => ({
      seconds: sum.seconds + part.seconds,
      distance: sum.distance + part.distance,
      topSpeed: Math.max(sum.topSpeed, part.topSpeed),
      powerPlays: sum.powerPlays + part.powerPlays,
      sprintDistance: sum.sprintDistance + part.sprintDistance,
    }),
    NO_FIGURES,
  );
