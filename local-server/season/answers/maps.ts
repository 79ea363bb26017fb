import type { HeatPoint } from '@/sessions/details/SessionSplits';
import { type PowerPlay, powerPlaysIn, type Span } from '../figures';
import { rounded } from '../metrics';
import { type Place, type Placement, placesOn, type Track } from '../recording/placement';

/** How many points of the grid apart the places lie that gather heat; those between them share it. */
const GATHERING_STEP = 6;

/** Flattens the heat of places where the player stood still. */
const EVENNESS = 0.7;

/** Seconds of the run that leads to the top speed. */
const BUILD_UP = 6;

const BANDS = 3;

const isInside = ({ along, across }: Place) => along >= 0 && along <= 1 && across >= 0 && across <= 1;

export interface Resolution {
  along: number;
  across: number;
}

/** Entries of a grid: index along the pitch, index across it, heat. */
export const heatOf = (track: Track, span: Span, pitch: Placement, grid: Resolution) => {
  const placeAt = placesOn(pitch, track);
  const rows = Math.max(1, Math.round((grid.along - 1) / GATHERING_STEP));
  const columns = Math.max(1, Math.round((grid.across - 1) / GATHERING_STEP));
  const heat = new Float32Array((rows + 1) * (columns + 1));
  const warm = (row: number, column: number, share: number) => {
    const point = row * (columns + 1) + column;
    heat[point] = (heat[point] ?? 0) + share;
  };
  for (let second = span.from; second < span.to; second += 1) {
    const place = placeAt(second);
    if (isInside(place)) {
      const { along, across } = place;
      const row = Math.min(Math.floor(along * rows), rows - 1);
      const column = Math.min(Math.floor(across * columns), columns - 1);
      const [up, left] = [along * rows - row, across * columns - column];
      warm(row, column, (1 - up) * (1 - left));
      warm(row + 1, column, up * (1 - left));
      warm(row, column + 1, (1 - up) * left);
      warm(row + 1, column + 1, up * left);
    }
  }
  const evened = heat.map((seconds) => seconds ** EVENNESS);
  const heatAt = (up: number, left: number) => {
    const [row, column] = [Math.min(Math.floor(up), rows - 1), Math.min(Math.floor(left), columns - 1)];
    const inRow = (of: number) => {
      const first = of * (columns + 1) + column;
      return (evened[first] ?? 0) * (column + 1 - left) + (evened[first + 1] ?? 0) * (left - column);
    };
    return inRow(row) * (row + 1 - up) + inRow(row + 1) * (up - row);
  };
  const entries: HeatPoint[] = [];
  for (let along = 0; along < grid.along; along += 1) {
    for (let across = 0; across < grid.across; across += 1) {
      const value = rounded(
        heatAt((along / (grid.along - 1)) * rows, (across / (grid.across - 1)) * columns),
        2,
      );
      if (value > 0) {
        entries.push([along, across, value]);
      }
    }
  }
  return entries;
};

/** Whole percentages of the time in each band of the pitch, from its lower end; together 100. */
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

/** A power play's way on the pitch, in metres from the lower right corner. */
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
 * Where somebody was fastest, counted from the top left, and the run that led there, last step first. Its pairs
 * count from the top and from the right.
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
  const pointAt = (second: number): [fromTop: number, across: number] => {
    const { along, across } = placeAt(second);
    return [rounded(1 - along, 4), rounded(across, 4)];
  };
  const [y, across] = pointAt(fastest);
  return {
    x: rounded(1 - across, 4),
    y,
    topSpeed: rounded(speeds[fastest] ?? 0, 2),
    topSpeedBuildUpData: Array.from({ length: Math.min(BUILD_UP, fastest - from + 1) }, (_, back) =>
      pointAt(fastest - back),
    ),
  };
};
