import {
  fullTurn,
  minus,
  type Placement,
  type Point,
  placeAt,
  plus,
  type Side,
  turned,
} from '@/sessions/pitch/position/placement';

/** Metres. The handles of a smaller pitch would overlap. */
const SMALLEST = 5;

const kept = (size: number) => Math.max(SMALLEST, size);

/** Degrees clockwise from east. */
const directionOf = ({ x, y }: Point) => (Math.atan2(y, x) * 180) / Math.PI;

export const shift = (pitch: Placement, from: Point, to: Point): Placement => ({
  ...pitch,
  ...plus(pitch, minus(to, from)),
});

/** Turns the pitch about its middle. */
export const turn = (pitch: Placement, from: Point, to: Point): Placement => {
  const angle = directionOf(minus(to, pitch)) - directionOf(minus(from, pitch));
  return { ...pitch, turn: fullTurn(pitch.turn + angle) };
};

/** Moves one corner, while the opposite one stays in place. */
export const stretch = (pitch: Placement, corner: Side, from: Point, to: Point): Placement => {
  const opposite = placeAt(pitch, {
    across: -corner.across as Side['across'],
    down: -corner.down as Side['down'],
  });
  const drawn = plus(placeAt(pitch, corner), minus(to, from));
  const diagonal = turned(minus(drawn, opposite), -pitch.turn);
  const width = kept(diagonal.x * corner.across);
  const length = kept(diagonal.y * corner.down);
  const toMiddle = { x: (corner.across * width) / 2, y: (corner.down * length) / 2 };
  return { ...pitch, ...plus(opposite, turned(toMiddle, pitch.turn)), length, width };
};

type Pair = readonly [Point, Point];

/** Moves, turns and scales the pitch with two fingers. */
export const pinch = (pitch: Placement, from: Pair, to: Pair): Placement => {
  const [before, after] = [minus(from[1], from[0]), minus(to[1], to[0])];
  const growth = Math.hypot(after.x, after.y) / Math.max(Math.hypot(before.x, before.y), 1);
  const angle = directionOf(after) - directionOf(before);
  const [length, width] = [kept(pitch.length * growth), kept(pitch.width * growth)];
  const arm = turned(minus(pitch, from[0]), angle);
  const middle = plus(to[0], { x: arm.x * growth, y: arm.y * growth });
  return { ...middle, turn: fullTurn(pitch.turn + angle), length, width };
};
