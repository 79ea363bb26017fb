import type { PitchPositionResult } from '@/sessions/setup/sessionSetupSlice';

/** A place on the ground, in metres east and south of a fixed point, or on the screen, in points right and down. */
export interface Point {
  x: number;
  y: number;
}

/** Where a pitch lies on the ground. */
export type Placement = Omit<PitchPositionResult, 'isDirectionPlayUp'>;

/** Turns a point clockwise about the origin. */
export const rotatePoint = ({ x, y }: Point, degrees: number): Point => {
  const angle = (degrees * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return { x: x * cos - y * sin, y: x * sin + y * cos };
};

export const addPoints = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });
export const subtractPoints = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });

/** Returns the same angle as a number from 0 to 360 degrees. */
export const normalizeAngle = (degrees: number) => ((degrees % 360) + 360) % 360;

/** A direction from the pitch's middle, with its upper end on top: 1 is right or down, -1 is left or up. */
export interface Side {
  across: -1 | 0 | 1;
  down: -1 | 0 | 1;
}

export const placeAt = ({ x, y, turn, length, width }: Placement, { across, down }: Side): Point =>
  addPoints({ x, y }, rotatePoint({ x: (across * width) / 2, y: (down * length) / 2 }, turn));
