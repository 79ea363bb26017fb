import type { Extent } from '@/sessions/pitch/position/extentOf';
import {
  addPoints,
  type Placement,
  type Point,
  placeAt,
  rotatePoint,
  type Side,
  subtractPoints,
} from '@/sessions/pitch/position/placement';

/** The part of the ground that the screen shows. */
export interface Camera {
  /** The direction that is up on the screen, in degrees clockwise from north. */
  turn: number;
  /** `left` and `top` are the screen's upper left corner in metres, after turning the ground back by `turn`. */
  left: number;
  top: number;
  /** Screen points per metre. */
  scale: number;
}

export interface Size {
  width: number;
  height: number;
}

export const toScreen = ({ turn, left, top, scale }: Camera, place: Point): Point => {
  const { x, y } = subtractPoints(rotatePoint(place, -turn), { x: left, y: top });
  return { x: x * scale, y: y * scale };
};

export const toGround = ({ turn, left, top, scale }: Camera, { x, y }: Point): Point =>
  rotatePoint(addPoints({ x: x / scale, y: y / scale }, { x: left, y: top }), turn);

/** A handle for resizing or turning the pitch. */
export interface Handle extends Side {
  kind: 'size' | 'turn';
}

export const HANDLES: readonly Handle[] = [
  { kind: 'size', across: -1, down: -1 },
  { kind: 'size', across: 1, down: -1 },
  { kind: 'size', across: -1, down: 1 },
  { kind: 'size', across: 1, down: 1 },
  { kind: 'turn', across: 0, down: 1 },
];

const handlesOnScreen = (camera: Camera, pitch: Placement) =>
  HANDLES.map((handle) => ({ ...handle, ...toScreen(camera, placeAt(pitch, handle)) }));

/** A touch up to this many points from a handle still grabs the handle. */
const REACH = 36;

export const findHandleNear = (camera: Camera, pitch: Placement, { x, y }: Point) => {
  const distanceTo = (handle: Point) => Math.hypot(handle.x - x, handle.y - y);
  const [nearest] = handlesOnScreen(camera, pitch).sort((a, b) => distanceTo(a) - distanceTo(b));
  return nearest && distanceTo(nearest) <= REACH ? nearest : null;
};

/** The smallest distance in points between a handle's middle and the edge of the screen. */
const MARGIN = 26;

/** The camera that shows the whole pitch and the whole track as large as possible. */
export const fitCamera = (track: Extent, pitch: Placement, turn: number, size: Size): Camera => {
  const corners = HANDLES.map((handle) => rotatePoint(placeAt(pitch, handle), -turn));
  const left = Math.min(track.left, ...corners.map(({ x }) => x));
  const top = Math.min(track.top, ...corners.map(({ y }) => y));
  const width = Math.max(track.left + track.width, ...corners.map(({ x }) => x)) - left;
  const height = Math.max(track.top + track.height, ...corners.map(({ y }) => y)) - top;
  const scale = Math.min((size.width - 2 * MARGIN) / width, (size.height - 2 * MARGIN) / height);
  return {
    turn,
    scale,
    left: left + width / 2 - size.width / scale / 2,
    top: top + height / 2 - size.height / scale / 2,
  };
};

/** Whether the player can reach every handle, and the pitch is nearly as large as the screen allows. */
export const isInView = (camera: Camera, best: Camera, pitch: Placement, size: Size) =>
  camera.scale > best.scale * 0.75 &&
  handlesOnScreen(camera, pitch).every(
    ({ x, y }) =>
      x > MARGIN / 2 && y > MARGIN / 2 && x < size.width - MARGIN / 2 && y < size.height - MARGIN / 2,
  );
