import type { Phase, Setting } from './phases';
import { onGround, type Place, type Placement, type Track } from './placement';
import { between, type Random, seededRandom } from './random';

const MIDDLE: Place = { along: 0.5, across: 0.5 };
const BENCH: Place = { along: 0.5, across: -0.08 };

/** Players keep this distance from the lines, in metres. */
const MARGIN = 1;

/** How far players stray from their ideal places, in metres. */
const STRAY: Readonly<Record<Setting, number>> = { attackUp: 9, attackDown: 9, drill: 17, bench: 3 };

/** The ball's path through a session. Teammates share it, so that they move together. */
const ballOf = (seed: number) => {
  const random = seededRandom(seed);
  const ball = { ...MIDDLE };
  let ballTarget = MIDDLE;
  let secondsLeft = 0;
  return () => {
    if (secondsLeft <= 0) {
      ballTarget = { along: between(random, 0.04, 0.96), across: between(random, 0.04, 0.96) };
      secondsLeft = between(random, 6, 22);
    }
    secondsLeft -= 1;
    ball.along += (ballTarget.along - ball.along) * 0.16;
    ball.across += (ballTarget.across - ball.across) * 0.16;
    return ball;
  };
};

const placeFor = ({ setting }: Phase, home: Place, random: Random): Place => {
  switch (setting) {
    case 'attackUp':
      return home;
    case 'attackDown':
      return { along: 1 - home.along, across: 1 - home.across };
    case 'drill':
      return { along: between(random, 0.25, 0.75), across: between(random, 0.3, 0.7) };
    case 'bench':
      return BENCH;
  }
};

/** How far the ball pulls players from their positions, along the pitch and across it. */
const PULL: Place = { along: 0.95, across: 0.6 };
const NO_PULL: Place = { along: 0, across: 0 };

/** Players leave the pitch only at this speed or a lower one, in m/s. */
const WALKING = 2;

/** Players begin to return from the bench this many seconds before play goes on. */
const RETURN = 60;

const isPlay = ({ setting }: Phase) => setting === 'attackUp' || setting === 'attackDown';

/** A player's random distance from their ideal place, in metres along the pitch and across it. */
const strayingOf = (metres: number, random: Random) => {
  let [along, across, secondsLeft] = [0, 0, 0];
  return () => {
    if (secondsLeft <= 0) {
      [along, across] = [between(random, -metres, metres), between(random, -metres, metres)];
      secondsLeft = between(random, 8, 25);
    }
    secondsLeft -= 1;
    return { along, across };
  };
};

/** The new direction of a player who wants to turn. The faster players run, the less they can turn in a second. */
const turnedTo = (wanted: number, heading: number, speed: number) => {
  const maxTurn = 2 / (1 + speed * 0.6);
  const turn = Math.atan2(Math.sin(wanted - heading), Math.cos(wanted - heading));
  return heading + Math.max(-maxTurn, Math.min(maxTurn, turn));
};

export interface Stage {
  pitch: Placement;
  /** The player's place in the team while it attacks the upper end. */
  home: Place;
  ballSeed: number;
}

/**
 * Turns the speeds of a session, one for each second, into a path over the pitch. In each second the player
 * runs exactly as far as the speed says, towards the place that their position and the ball require.
 */
export const trackOf = (
  speeds: Float32Array,
  phases: readonly Phase[],
  { pitch, home, ballSeed }: Stage,
  random: Random,
): Track => {
  const { length, width } = pitch;
  const track = { east: new Float32Array(speeds.length), south: new Float32Array(speeds.length) };
  const nextBall = ballOf(ballSeed);
  let [x, y, heading, second] = [length / 2, MARGIN, Math.PI / 2, 0];

  for (const phase of phases) {
    const isRest = phase.setting === 'bench';
    const usual = placeFor(phase, home, random);
    const pull = isPlay(phase) ? PULL : NO_PULL;
    const nextStraying = strayingOf(STRAY[phase.setting], random);
    for (const end = second + phase.seconds; second < end; second += 1) {
      const ball = nextBall();
      const straying = nextStraying();
      const place = isRest && end - second < RETURN ? MIDDLE : usual;
      const aimX = (place.along + pull.along * (ball.along - 0.5)) * length + straying.along;
      const aimY = (place.across + pull.across * (ball.across - 0.5)) * width + straying.across;
      const speed = speeds[second] ?? 0;
      heading = turnedTo(Math.atan2(aimY - y, aimX - x), heading, speed);
      if (!isRest || speed > WALKING) {
        heading = turnInside(x, y, heading, speed, pitch);
      }
      x += Math.cos(heading) * speed;
      y += Math.sin(heading) * speed;
      const { east, south } = onGround({ along: x / length, across: y / width }, pitch);
      track.east[second] = east;
      track.south[second] = south;
    }
  }
  return track;
};

/** A runner who would cross a line runs along it instead. */
const turnInside = (x: number, y: number, heading: number, speed: number, { length, width }: Placement) => {
  const staysInside = (direction: number) => {
    const [toX, toY] = [x + Math.cos(direction) * speed, y + Math.sin(direction) * speed];
    return toX >= MARGIN && toX <= length - MARGIN && toY >= MARGIN && toY <= width - MARGIN;
  };
  if (staysInside(heading)) {
    return heading;
  }
  const alongSide = Math.cos(heading) >= 0 ? 0 : Math.PI;
  const alongEnd = Math.sign(Math.sin(heading)) * (Math.PI / 2);
  const toMiddle = Math.atan2(width / 2 - y, length / 2 - x);
  return [alongSide, alongEnd].find(staysInside) ?? toMiddle;
};
