import { gradients } from '@/common/styles/appColors';
import { HEATMAP_X_RES, HEATMAP_Y_RES } from '@/core/config/AppConfig';
import type { HeatPoint } from '@/sessions/details/SessionSplits';
import { indexedPng, type Palette } from './indexedPng';

/** The heat is computed at a low resolution, then interpolated to twice as many pixels in each direction. */
const WIDTH = 66;
const HEIGHT = 100;

/** The radius in pixels of the heat around a point. */
const RADIUS = 6;
/** The part of the radius in which a point has its full heat. */
const CORE = 0.15;

/** The number of pixels in a line, with margins. Heat can spread into them without bounds checks. */
const LINE = WIDTH + 2 * RADIUS;
const LINES = HEIGHT + 2 * RADIUS;
const FIRST_PIXEL = RADIUS * LINE + RADIUS;

/** The heat around one point: for each pixel, its offset in the list of pixels and its share of the heat. */
const BRUSH = Array.from({ length: (2 * RADIUS + 1) ** 2 }, (_, index) => {
  const dx = (index % (2 * RADIUS + 1)) - RADIUS;
  const dy = Math.floor(index / (2 * RADIUS + 1)) - RADIUS;
  const strength = Math.min(1, (1 - Math.hypot(dx, dy) / RADIUS) / (1 - CORE));
  return { offset: dy * LINE + dx, strength };
}).filter(({ strength }) => strength > 0);

/*
 * A heat level goes from 0 to 1. Each pixel of the picture stores the palette's entry for its level, from 0 to 255.
 */

/** The colours change fastest at the hottest levels, so these get a large part of the palette's entries. */
const HOT = { level: 0.9, entry: 180 };

const entryOf = (level: number) =>
  level < HOT.level
    ? (level / HOT.level) * HOT.entry
    : HOT.entry + ((level - HOT.level) / (1 - HOT.level)) * (255 - HOT.entry);

const levelOf = (entry: number) =>
  entry < HOT.entry
    ? (entry / HOT.entry) * HOT.level
    : HOT.level + ((entry - HOT.entry) / (255 - HOT.entry)) * (1 - HOT.level);

/** Adds up the points that share a pixel, so that a dense grid takes no longer than a coarse one. */
const sumByPixel = (points: readonly HeatPoint[]) => {
  const heat = new Float32Array(LINE * LINES);
  for (const [along, across, value] of points) {
    const x = Math.round((across / (HEATMAP_Y_RES - 1)) * (WIDTH - 1));
    const y = Math.round((along / (HEATMAP_X_RES - 1)) * (HEIGHT - 1));
    if (value > 0 && x >= 0 && x < WIDTH && y >= 0 && y < HEIGHT) {
      const pixel = FIRST_PIXEL + y * LINE + x;
      heat[pixel] = (heat[pixel] ?? 0) + value;
    }
  }
  return heat;
};

/**
 * Spreads heat to the surrounding pixels. Levels are relative to the hottest pixel, so a denser grid looks the
 * same.
 */
const blurHeat = (heat: Float32Array) => {
  const levels = new Float32Array(heat.length);
  heat.forEach((own, pixel) => {
    if (own === 0) return;
    for (const { offset, strength } of BRUSH) {
      const at = pixel + offset;
      levels[at] = (levels[at] ?? 0) + own * strength;
    }
  });
  const hottest = levels.reduce((most, level) => Math.max(most, level), 0) || 1;
  return levels.map((level) => level / hottest);
};

/**
 * Splits each pixel into four. Each quarter is blended with the three pixels that touch its corner, and the pixel
 * across the corner counts least.
 */
const upscale = (levels: Float32Array) => {
  const pixels = new Uint8Array(4 * WIDTH * HEIGHT);
  for (let line = 0; line < 2 * HEIGHT; line += 1) {
    const isLowerQuarter = line % 2 === 1;
    const nextLine = isLowerQuarter ? LINE : -LINE;
    for (let column = 0; column < 2 * WIDTH; column += 1) {
      const isRightQuarter = column % 2 === 1;
      const at = FIRST_PIXEL + (line >> 1) * LINE + (column >> 1);
      const beside = at + (isRightQuarter ? 1 : -1);
      const level =
        (9 * (levels[at] ?? 0) +
          3 * ((levels[beside] ?? 0) + (levels[at + nextLine] ?? 0)) +
          (levels[beside + nextLine] ?? 0)) /
        16;
      pixels[line * 2 * WIDTH + column] = entryOf(level);
    }
  }
  return pixels;
};

/** A pixel's heat level sets both its colour and its opacity. */
const makePalette = (): Palette => {
  const stops = Object.entries(gradients.heatmapGradients).map(([place, color]) => ({
    level: Number(place),
    color: (color.match(/\d+/g) ?? []).map(Number),
  }));
  const channelAt = (level: number, channel: number) => {
    // Beyond the last stop, the index is -1, with which `at` returns the last stop.
    const next = stops.findIndex((stop) => stop.level >= level);
    const to = stops.at(next);
    const from = stops[next - 1] ?? to;
    const start = from?.color[channel] ?? 0;
    const end = to?.color[channel] ?? 0;
    const gap = (to?.level ?? 0) - (from?.level ?? 0);
    return gap > 0 ? start + ((end - start) * (level - (from?.level ?? 0))) / gap : end;
  };
  return {
    colors: Uint8Array.from({ length: 3 * 256 }, (_, index) =>
      channelAt(levelOf(Math.floor(index / 3)), index % 3),
    ),
    opacities: Uint8Array.from({ length: 256 }, (_, entry) => 255 * levelOf(entry)),
  };
};

let palette: Palette | undefined;

const toDataUrl = (png: Uint8Array) => {
  let text = '';
  png.forEach((byte) => {
    text += String.fromCharCode(byte);
  });
  return `data:image/png;base64,${btoa(text)}`;
};

const draw = (points: readonly HeatPoint[]) => {
  palette ??= makePalette();
  // The grid begins at the pitch's lower right corner, but a picture begins at its upper left corner.
  const pixels = upscale(blurHeat(sumByPixel(points))).reverse();
  return toDataUrl(indexedPng(pixels, 2 * WIDTH, palette));
};

const pictureCache = new WeakMap<readonly HeatPoint[], string>();

/**
 * Returns the data URL of a transparent picture of the heat. The picture is drawn only once for each list of
 * points.
 */
export const heatPicture = (points: readonly HeatPoint[]) => {
  const picture = pictureCache.get(points) ?? draw(points);
  pictureCache.set(points, picture);
  return picture;
};
