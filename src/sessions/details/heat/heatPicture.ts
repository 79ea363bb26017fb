import { gradients } from '@/common/styles/appColors';
import { HEATMAP_X_RES, HEATMAP_Y_RES } from '@/core/config/AppConfig';
import type { HeatPoint } from '@/sessions/details/sessionDetailsSlice';
import { indexedPng, type Palette } from './indexedPng';

/** The heat is worked out in few pixels and then evened out to twice as many in each direction. */
const WIDTH = 66;
const HEIGHT = 100;

const RADIUS = 6;
/** The part of the radius in which a point has its full heat. */
const CORE = 0.15;
/** Places hardly visited still show. */
const LEAST_HEAT = 0.01;

const strengthAt = (distance: number) => Math.min(1, (1 - distance / RADIUS) / (1 - CORE));

/** What one point warms around it. */
const BRUSH = Array.from({ length: (2 * RADIUS + 1) ** 2 }, (_, index) => {
  const dx = (index % (2 * RADIUS + 1)) - RADIUS;
  const dy = Math.floor(index / (2 * RADIUS + 1)) - RADIUS;
  return { dx, dy, strength: strengthAt(Math.hypot(dx, dy)) };
}).filter(({ strength }) => strength > 0);

/** Lays translucent ink of this strength over what is there, both from 0 to 1. */
const laidOver = (below: number, ink: number) => ink + below * (1 - ink);

/** Points that share a pixel become one, so that a long session takes no longer than a short one. */
const gather = (points: readonly HeatPoint[]) => {
  const hottest = points.reduce((most, [, , value]) => Math.max(most, value), 0);
  const heat = new Float32Array(WIDTH * HEIGHT);
  for (const [along, across, value] of points) {
    const x = Math.round((across / (HEATMAP_Y_RES - 1)) * (WIDTH - 1));
    const y = Math.round((along / (HEATMAP_X_RES - 1)) * (HEIGHT - 1));
    if (value > 0 && x >= 0 && x < WIDTH && y >= 0 && y < HEIGHT) {
      const pixel = y * WIDTH + x;
      heat[pixel] = laidOver(heat[pixel] ?? 0, Math.max(value / hottest, LEAST_HEAT));
    }
  }
  return heat;
};

const spread = (heat: Float32Array) => {
  const levels = new Uint8Array(heat.length);
  heat.forEach((ink, pixel) => {
    if (ink === 0) return;
    const left = pixel % WIDTH;
    const top = Math.floor(pixel / WIDTH);
    for (const { dx, dy, strength } of BRUSH) {
      const x = left + dx;
      const y = top + dy;
      if (x >= 0 && x < WIDTH && y >= 0 && y < HEIGHT) {
        const at = y * WIDTH + x;
        levels[at] = Math.round(255 * laidOver((levels[at] ?? 0) / 255, ink * strength));
      }
    }
  });
  return levels;
};

const enlarge = (levels: Uint8Array) => {
  const large = new Uint8Array(4 * levels.length);
  const levelAt = (x: number, y: number) =>
    levels[Math.max(0, Math.min(y, HEIGHT - 1)) * WIDTH + Math.max(0, Math.min(x, WIDTH - 1))] ?? 0;
  for (let line = 0; line < 2 * HEIGHT; line += 1) {
    const y = line >> 1;
    const nextY = line & 1 ? y + 1 : y - 1;
    for (let column = 0; column < 2 * WIDTH; column += 1) {
      const x = column >> 1;
      const nextX = column & 1 ? x + 1 : x - 1;
      large[line * 2 * WIDTH + column] =
        (9 * levelAt(x, y) + 3 * levelAt(nextX, y) + 3 * levelAt(x, nextY) + levelAt(nextX, nextY)) / 16;
    }
  }
  return large;
};

/** A level is its own place on the colour ramp, and its opacity. */
const makePalette = (): Palette => {
  const stops = Object.entries(gradients.heatmapGradients).map(([place, color]) => ({
    level: Number(place) * 255,
    color: (color.match(/\d+/g) ?? []).map(Number),
  }));
  const channelAt = (level: number, channel: number) => {
    const next = stops.findIndex((stop) => stop.level >= level);
    const to = stops.at(next);
    const from = stops[next - 1] ?? to;
    const start = from?.color[channel] ?? 0;
    const end = to?.color[channel] ?? 0;
    const gap = (to?.level ?? 0) - (from?.level ?? 0);
    return gap > 0 ? start + ((end - start) * (level - (from?.level ?? 0))) / gap : end;
  };
  return {
    colors: Uint8Array.from({ length: 3 * 256 }, (_, index) => channelAt(Math.floor(index / 3), index % 3)),
    opacities: Uint8Array.from({ length: 256 }, (_, level) => level),
  };
};

let palette: Palette | undefined;

const toAddress = (png: Uint8Array) => {
  let text = '';
  for (const byte of png) {
    text += String.fromCharCode(byte);
  }
  return `data:image/png;base64,${btoa(text)}`;
};

const draw = (points: readonly HeatPoint[]) => {
  palette ??= makePalette();
  // The grid begins at the pitch's lower right corner, a picture at its upper left one.
  const pixels = enlarge(spread(gather(points))).reverse();
  return toAddress(indexedPng(pixels, 2 * WIDTH, palette));
};

const drawn = new WeakMap<readonly HeatPoint[], string>();

/** The address of a clear picture with the heat alone, which is drawn once for each list of points. */
export const heatPicture = (points: readonly HeatPoint[]) => {
  const picture = drawn.get(points) ?? draw(points);
  drawn.set(points, picture);
  return picture;
};
