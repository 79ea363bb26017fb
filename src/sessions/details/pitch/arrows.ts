import type { PitchSize, PowerPlay, TopSpeedPoint } from '@/sessions/details/SessionSplits';

export interface Size {
  width: number;
  height: number;
}

interface Point {
  x: number;
  y: number;
}

/** Enlarges all parts of an arrow alike. Their sizes are in points. */
const SCALE = 1.1;
const SHAFT_WIDTH = 1.8 * SCALE;
/** The distance from the end of the shaft to the notch at the back of the arrowhead. */
const SHAFT_GAP = 1.9 * SCALE;
/** The distance from the notch at the back of an arrowhead to its tip. */
const HEAD_LENGTH = 2.2 * SCALE;
const BARB_LENGTH = 3 * SCALE;
const BARB_WIDTH = 3.375 * SCALE;

/** The speeds, in metres a second, from which an arrow has another colour. */
const FAST = 6;
const VERY_FAST = 7;

export const colorOfSpeed = (speed: number) => {
  if (speed < FAST) return 'rgb(0,255,0)';
  return speed < VERY_FAST ? 'rgb(255,255,0)' : 'rgb(255,84,22)';
};

/**
 * Returns a function that writes a point for an SVG path. Its arguments are the distance from `start` in the
 * direction of `towards`, and the distance to the right of that line.
 */
const axisFrom = (start: Point, towards: Point) => {
  const angle = Math.atan2(towards.y - start.y, towards.x - start.x);
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return (forward: number, aside: number) => {
    const x = start.x + forward * cos - aside * sin;
    const y = start.y + forward * sin + aside * cos;
    return `${x.toFixed(2)} ${y.toFixed(2)}`;
  };
};

/**
 * Draws an arrowhead: two barbs that curve from a notch towards the tip. `notch` is the notch's distance from the
 * start of the line that `place` belongs to.
 */
const headAt = (notch: number, place: ReturnType<typeof axisFrom>) =>
  [1, -1]
    .map((side) => {
      const back = notch - BARB_LENGTH;
      const corner = place(back, side * BARB_WIDTH);
      const bend = place(back, side * (BARB_WIDTH + BARB_LENGTH));
      return `M${place(notch, 0)}L${corner}Q${bend} ${place(notch + HEAD_LENGTH, 0)}Z`;
    })
    .join('');

/** The arrow of a power play; undefined if the run has no length or the pitch no size. */
export const powerPlayPath = ({ start, end }: PowerPlay, pitch: PitchSize | undefined, area: Size) => {
  if (!pitch) return undefined;
  // The server measures places from the pitch's lower right corner.
  const onScreen = ({ x, y }: Point) => ({
    x: (1 - y / pitch.width) * area.width,
    y: (1 - x / pitch.length) * area.height,
  });
  const [from, to] = [onScreen(start), onScreen(end)];
  const distance = Math.hypot(to.x - from.x, to.y - from.y);
  if (!(distance > 0 && Number.isFinite(distance))) return undefined;
  const place = axisFrom(from, to);
  const notch = distance - HEAD_LENGTH;
  const shaft = notch - SHAFT_GAP;
  const side = SHAFT_WIDTH / 2;
  return `M${place(0, side)}L${place(shaft, side)}L${place(shaft, -side)}L${place(0, -side)}Z${headAt(notch, place)}`;
};

const isOnPitch = (part: number) => part >= 0 && part <= 1;

export const isInsidePitch = ({ x, y }: TopSpeedPoint) => isOnPitch(x) && isOnPitch(y);

/**
 * The path of the run to the top speed, with an arrowhead at its end. Undefined if it has fewer than two places.
 */
export const topSpeedPaths = ({ topSpeedBuildUpData }: TopSpeedPoint, area: Size) => {
  const places = topSpeedBuildUpData.map(([fromTop, fromRight]) => ({
    x: (1 - fromRight) * area.width,
    y: fromTop * area.height,
  }));
  // The server sends the latest place first.
  const [last, beforeLast] = places;
  if (!last || !beforeLast) return undefined;
  // The arrowhead lies beyond the last place, in the direction of the last step.
  const beyond = { x: 2 * last.x - beforeLast.x, y: 2 * last.y - beforeLast.y };
  return {
    line: `M${places.map(({ x, y }) => `${x.toFixed(2)} ${y.toFixed(2)}`).join('L')}`,
    head: headAt(BARB_LENGTH, axisFrom(last, beyond)),
  };
};
