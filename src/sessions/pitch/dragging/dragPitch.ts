import {
  addPoints,
  normalizeAngle,
  type Placement,
  type Point,
  placeAt,
  rotatePoint,
  type Side,
  subtractPoints,
} from '@/sessions/pitch/position/placement';

/** The shortest side of a pitch in metres. On a smaller pitch, the handles would overlap. */
const MIN_SIZE = 5;

const clampSize = (size: number) => Math.max(MIN_SIZE, size);

/** The direction from the origin to a point, in degrees clockwise from east. */
const directionOf = ({ x, y }: Point) => (Math.atan2(y, x) * 180) / Math.PI;

export const movePitch = (pitch: Placement, from: Point, to: Point): Placement => ({
  ...pitch,
  ...addPoints(pitch, subtractPoints(to, from)),
});

/** Turns the pitch about its middle. */
export const rotatePitch = (pitch: Placement, from: Point, to: Point): Placement => {
  const angle = directionOf(subtractPoints(to, pitch)) - directionOf(subtractPoints(from, pitch));
  return { ...pitch, turn: normalizeAngle(pitch.turn + angle) };
};

/** Moves one corner, while the opposite one stays in place. */
export const resizePitch = (pitch: Placement, corner: Side, from: Point, to: Point): Placement => {
  const opposite = placeAt(pitch, {
    across: -corner.across as Side['across'],
    down: -corner.down as Side['down'],
  });
  const movedCorner = addPoints(placeAt(pitch, corner), subtractPoints(to, from));
  const diagonal = rotatePoint(subtractPoints(movedCorner, opposite), -pitch.turn);
  const width = clampSize(diagonal.x * corner.across);
  const length = clampSize(diagonal.y * corner.down);
  const toMiddle = { x: (corner.across * width) / 2, y: (corner.down * length) / 2 };
  return { ...pitch, ...addPoints(opposite, rotatePoint(toMiddle, pitch.turn)), length, width };
};

type Pair = readonly [Point, Point];

/** Moves, turns and scales the pitch with two fingers. */
export const pinchPitch = (pitch: Placement, from: Pair, to: Pair): Placement => {
  const [before, after] = [subtractPoints(from[1], from[0]), subtractPoints(to[1], to[0])];
  const growth = Math.hypot(after.x, after.y) / Math.max(Math.hypot(before.x, before.y), 1);
  const angle = directionOf(after) - directionOf(before);
  const [length, width] = [clampSize(pitch.length * growth), clampSize(pitch.width * growth)];
  const fingerToMiddle = rotatePoint(subtractPoints(pitch, from[0]), angle);
  const middle = addPoints(to[0], { x: fingerToMiddle.x * growth, y: fingerToMiddle.y * growth });
  return { ...middle, turn: normalizeAngle(pitch.turn + angle), length, width };
};
