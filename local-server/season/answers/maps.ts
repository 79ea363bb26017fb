import type { HeatPoint } from '@/sessions/details/SessionSplits';
import { type PowerPlay, powerPlaysIn, type Span } from '../figures';
import { rounded } from '../metrics';
import { type Place, type Placement, placesOn, type Track } from '../recording/placement';

const { floor, min } = Math;

/** Heat is added up at the corners of square cells. This is the side of a cell, in steps of the requested grid. */
const CELL_SIZE = 6;

/** Less than 1, so that places where the player stood still do not outshine all others. */
const HEAT_EXPONENT = 0.7;

/** How many seconds of the run before the top speed are shown. */
const BUILD_UP = 6;

const BANDS = 3;

const isInside = ({ along, across }: Place) => along >= 0 && along <= 1 && across >= 0 && across <= 1;

export interface Resolution {
  along: number;
  across: number;
}

/** The four corners around a place, each with its share of the heat there: the nearer, the more. */
const cornersAround = ({ along, across }: Place, cells: Resolution) => {
  const row = min(floor(along * cells.along), cells.along - 1);
  const column = min(floor(across * cells.across), cells.across - 1);
  const up = along * cells.along - row;
  const left = across * cells.across - column;
  const corner = row * (cells.across + 1) + column;
  const above = corner + cells.across + 1;
  return [
    { corner, share: (1 - up) * (1 - left) },
    { corner: corner + 1, share: (1 - up) * left },
    { corner: above, share: up * (1 - left) },
    { corner: above + 1, share: up * left },
  ];
};

const cellsBetween = (points: number) => Math.max(1, Math.round((points - 1) / CELL_SIZE));

/** Entries of a grid: index along the pitch, index across it, heat. */
export const heatOf = (track: Track, span: Span, pitch: Placement, grid: Resolution) => {
  const cells = { along: cellsBetween(grid.along), across: cellsBetween(grid.across) };
  const placeAt = placesOn(pitch, track);
  const secondsAtCorner = new Float32Array((cells.along + 1) * (cells.across + 1));
  for (let second = span.from; second < span.to; second += 1) {
    const place = placeAt(second);
    if (isInside(place)) {
      for (const { corner, share } of cornersAround(place, cells)) {
        secondsAtCorner[corner] = (secondsAtCorner[corner] ?? 0) + share;
      }
    }
  }
  const heat = secondsAtCorner.map((seconds) => seconds ** HEAT_EXPONENT);
  const heatAt = (place: Place) =>
    cornersAround(place, cells).reduce((sum, { corner, share }) => sum + (heat[corner] ?? 0) * share, 0);

  const entries: HeatPoint[] = [];
  for (let along = 0; along < grid.along; along += 1) {
    for (let across = 0; across < grid.across; across += 1) {
      const place = { along: along / (grid.along - 1), across: across / (grid.across - 1) };
      const value = rounded(heatAt(place), 2);
      if (value > 0) {
        entries.push([along, across, value]);
      }
    }
  }
  return entries;
};

/** The share of the time in each band of the pitch, from its lower end, in whole percentages that add up to 100. */
export const bandsOf = (track: Track, { from, to }: Span, pitch: Placement) => {
  const placeAt = placesOn(pitch, track);
  const seconds = Array.from({ length: BANDS }, () => 0);
  for (let second = from; second < to; second += 1) {
    const place = placeAt(second);
    if (isInside(place)) {
      const band = Math.min(Math.floor(place.along * BANDS), BANDS - 1);
      seconds[band] = (seconds[band] ?? 0) + 1;
    }
  }
  const all = seconds.reduce((sum, ofBand) => sum + ofBand, 0);
  if (all === 0) {
    return [];
  }
  let sum = 0;
  return seconds.map((ofBand) => {
    const before = Math.round((100 * sum) / all);
    sum += ofBand;
    return Math.round((100 * sum) / all) - before;
  });
};

/** The path of a power play on the pitch, in metres from the lower right corner. */
const arrowOf = (track: Track, { from, to, speed }: PowerPlay, pitch: Placement) => {
  const placeAt = placesOn(pitch, track);
  const [start, end] = [placeAt(Math.max(from - 1, 0)), placeAt(to - 1)];
  const inMetres = ({ along, across }: Place) => ({
    x: rounded(along * pitch.length, 1),
    y: rounded(across * pitch.width, 1),
  });
  return isInside(start) && isInside(end)
    ? [{ start: inMetres(start), end: inMetres(end), speed: rounded(speed, 2) }]
    : [];
};

export const arrowsOf = (speeds: Float32Array, track: Track, span: Span, pitch: Placement) =>
  powerPlaysIn(speeds, span).flatMap((powerPlay) => arrowOf(track, powerPlay, pitch));

/**
 * The place of the top speed, measured from the pitch's top left corner, and the run that led there, last step
 * first. The points of that run are measured from the top and from the right.
 */
export const topSpeedOf = (speeds: Float32Array, track: Track, { from, to }: Span, pitch: Placement) => {
  if (from >= to) {
    return undefined;
  }
  let fastest = from;
  for (let second = from; second < to; second += 1) {
    if ((speeds[second] ?? 0) > (speeds[fastest] ?? 0)) {
      fastest = second;
    }
  }
  const placeAt = placesOn(pitch, track);
  const pointAt = (second: number): [fromTop: number, fromRight: number] => {
    const { along, across } = placeAt(second);
    return [rounded(1 - along, 4), rounded(across, 4)];
  };
  const [y, fromRight] = pointAt(fastest);
  return {
    x: rounded(1 - fromRight, 4),
    y,
    topSpeed: rounded(speeds[fastest] ?? 0, 2),
    topSpeedBuildUpData: Array.from({ length: Math.min(BUILD_UP, fastest - from + 1) }, (_, back) =>
      pointAt(fastest - back),
    ),
  };
};
