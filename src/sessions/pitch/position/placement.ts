import type { PitchPositionResult } from '@/sessions/setup/sessionSetupSlice';

/** On the ground metres east and south of a fixed point, on the screen points to the right and down. */
export interface Point {
  x: number;
  y: number;
}

/** Where a pitch lies on the ground. */
export type Placement = Omit<PitchPositionResult, 'isDirectionPlayUp'>;

/** Clockwise, about the origin. */
export const turned = ({ x, y }: Point, degrees: number): Point => {
  const angle = (degrees * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return { x: x * cos - y * sin, y: x * sin + y * cos };
};

export const plus = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });
export const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });

/** 0 to 360. */
export const fullTurn = (degrees: number) => ((degrees % 360) + 360) % 360;

/** Which way from the middle: 1 is right and down when the upper end is on top, 0 the middle itself. */
export interface Side {
  across: -1 | 0 | 1;
  down: -1 | 0 | 1;
}

export const placeAt = ({ x, y, turn, length, width }: Placement, { across, down }: Side): Point =>
  plus({ x, y }, turned({ x: (across * width) / 2, y: (down * length) / 2 }, turn));
