import { type Point, rotatePoint } from './placement';

export interface Extent {
  left: number;
  top: number;
  width: number;
  height: number;
}

/**
 * The share of places to ignore at each edge: without satellites, a receiver reports a few that are far away.
 */
const STRAY_SHARE = 0.005;

/** The extent of nearly all places, after turning them back by `turn`. */
export const extentOf = (places: readonly Point[], turn: number): Extent => {
  const upright = places.map((place) => rotatePoint(place, -turn));
  const rangeOf = (axis: 'x' | 'y') => {
    const sorted = Float64Array.from(upright, (place) => place[axis]).sort();
    const strays = Math.min(Math.ceil(sorted.length * STRAY_SHARE), Math.floor((sorted.length - 1) / 2));
    const [least = 0, most = 0] = [sorted[strays], sorted[sorted.length - 1 - strays]];
    return { start: least, size: most - least };
  };
  const [across, down] = [rangeOf('x'), rangeOf('y')];
  return { left: across.start, top: down.start, width: across.size, height: down.size };
};
