import { SportIds } from '@/core/reference/sports';

/** The box in which every pitch is drawn upright, whatever its real size. */
export const PITCH_BOX = { width: 66, height: 100 };

interface PitchDrawing {
  /** The two colours of the ground, which alternate in stripes if the grass is mown. */
  ground: readonly [string, string];
  isMown?: boolean;
  /** Coloured areas below the lines. */
  areas?: readonly { color: string; path: string }[];
  lines: string;
  /**
   * The lines to draw twice: as they are, and turned by 180 degrees. So the upper end's lines appear at the
   * lower end too, and a line on the left side also appears on the right side.
   */
  repeatedLines?: string;
}

const GRASS = { ground: ['#1d4430', '#1a3d2b'], isMown: true } as const;
const TURF = ['#1c4a5c', '#1c4a5c'] as const;
const HARD_COURT = ['#23486e', '#23486e'] as const;
const PARQUET = ['#6a4a30', '#6a4a30'] as const;
const OUTSIDE = '#142f21';
const CLAY = '#7a4d33';

const rounded = (value: number) => Number(value.toFixed(2));

/** Returns functions that draw on a pitch of this size. They take metres from the upper left corner. */
const createPen = (width: number, length: number) => {
  const across = (metres: number) => rounded((metres / width) * PITCH_BOX.width);
  const along = (metres: number) => rounded((metres / length) * PITCH_BOX.height);
  const point = (x: number, y: number) => `${across(x)} ${along(y)}`;
  /** An anticlockwise arc from the current point. It is never longer than half a circle. */
  const arcTo = (radius: number, x: number, y: number) => `A${point(radius, radius)} 0 0 0 ${point(x, y)}`;
  const clockwiseArcTo = (radius: number, x: number, y: number) =>
    `A${point(radius, radius)} 0 0 1 ${point(x, y)}`;
  return {
    point,
    arcTo,
    clockwiseArcTo,
    line: (x1: number, y1: number, x2: number, y2: number) => `M${point(x1, y1)}L${point(x2, y2)}`,
    /** Draws lines across the whole width of the pitch. */
    crossings: (...heights: readonly number[]) =>
      heights.map((y) => `M0 ${along(y)}H${PITCH_BOX.width}`).join(''),
    /** Draws a rectangle that is centred between the sides, from the upper edge or from `top` downwards. */
    box: (boxWidth: number, height: number, top = 0) =>
      `M${point((width - boxWidth) / 2, top)}V${along(top + height)}h${across(boxWidth)}V${along(top)}Z`,
    ring: (x: number, y: number, radius: number) =>
      `M${point(x - radius, y)}${arcTo(radius, x + radius, y)}${arcTo(radius, x - radius, y)}Z`,
    arc: (x1: number, x2: number, y: number, radius: number) => `M${point(x1, y)}${arcTo(radius, x2, y)}`,
  };
};

/** The four corners outside an oval that touches all edges of the box. */
const BESIDE_OVAL = 'M0 0H66V100H0ZM0 50A33 50 0 0 0 66 50A33 50 0 0 0 0 50Z';
const OVAL = 'M0 50A33 50 0 0 0 66 50A33 50 0 0 0 0 50Z';

const soccer = (): PitchDrawing => {
  const { crossings, ring, box, arc, point, arcTo } = createPen(68, 105);
  const corners = `M${point(0, 1)}${arcTo(1, 1, 0)}M${point(67, 0)}${arcTo(1, 68, 1)}`;
  return {
    ...GRASS,
    lines: crossings(52.5) + ring(34, 52.5, 9.15) + ring(34, 52.5, 0.3),
    repeatedLines:
      box(40.32, 16.5) + box(18.32, 5.5) + arc(26.69, 41.31, 16.5, 9.15) + ring(34, 11, 0.3) + corners,
  };
};

const rugby = (): PitchDrawing => {
  const { crossings, line } = createPen(70, 120);
  const dashes = (y: number) => [2.5, 12.5, 25, 40, 52.5, 62.5].map((x) => line(x, y, x + 5, y)).join('');
  return { ...GRASS, lines: crossings(60), repeatedLines: crossings(10, 32) + dashes(15) + dashes(50) };
};

const rugbyLeague = (): PitchDrawing => {
  const { crossings, line } = createPen(68, 116);
  const posts = line(31.25, 8, 36.75, 8);
  return { ...GRASS, lines: crossings(58), repeatedLines: crossings(8, 18, 28, 38, 48) + posts };
};

const gaelic = (): PitchDrawing => {
  const { crossings, line, box, arc } = createPen(85, 140);
  return {
    ...GRASS,
    lines: line(37.5, 70, 47.5, 70),
    repeatedLines: crossings(13, 20, 45, 65) + box(14, 4.5) + box(19, 13) + arc(29.5, 55.5, 20, 13),
  };
};

const hockey = (): PitchDrawing => {
  const { crossings, point, arcTo, ring } = createPen(55, 91.4);
  const circle = `M${point(11.04, 0)}${arcTo(14.63, 25.67, 14.63)}L${point(29.33, 14.63)}${arcTo(14.63, 43.96, 0)}`;
  return {
    ground: TURF,
    lines: crossings(45.7),
    repeatedLines: crossings(22.9) + circle + ring(27.5, 6.4, 0.3),
  };
};

const tennis = (): PitchDrawing => {
  const { crossings, line } = createPen(10.97, 23.77);
  return {
    ground: HARD_COURT,
    lines: crossings(11.885) + line(5.485, 5.485, 5.485, 18.285),
    repeatedLines: line(1.37, 0, 1.37, 23.77) + line(1.37, 5.485, 9.6, 5.485) + line(5.485, 0, 5.485, 0.3),
  };
};

const lacrosse = (): PitchDrawing => {
  const { crossings, line, ring, box } = createPen(55, 100);
  return {
    ...GRASS,
    lines: crossings(50) + ring(27.5, 50, 0.4),
    repeatedLines: crossings(32) + ring(27.5, 13.7, 2.74) + box(36.6, 32) + line(9.1, 41, 9.1, 59),
  };
};

const americanFootball = (): PitchDrawing => {
  const { crossings, line } = createPen(53.3, 120);
  const yards = Array.from({ length: 49 }, (_, index) => 11 + index).filter((yard) => yard % 5 !== 0);
  const marks = yards.map((yard) => line(23.6, yard, 24.3, yard) + line(29, yard, 29.7, yard)).join('');
  return {
    ...GRASS,
    areas: [{ color: OUTSIDE, path: 'M0 0H66V8.33H0ZM0 91.67H66V100H0Z' }],
    lines: crossings(60),
    repeatedLines: crossings(10, 15, 20, 25, 30, 35, 40, 45, 50, 55) + marks,
  };
};

const australianRules = (): PitchDrawing => {
  const { ring, box, arc } = createPen(135, 165);
  return {
    ...GRASS,
    areas: [{ color: OUTSIDE, path: BESIDE_OVAL }],
    lines: OVAL + box(50, 50, 57.5) + ring(67.5, 82.5, 1.5) + ring(67.5, 82.5, 5),
    repeatedLines: box(6.4, 9) + arc(22.2, 112.8, 21.3, 50),
  };
};

const basketball = (): PitchDrawing => {
  const { crossings, point, arcTo, ring, box } = createPen(15, 28);
  return {
    ground: PARQUET,
    areas: [{ color: '#5a3c26', path: box(4.9, 5.8) + box(4.9, 5.8, 22.2) }],
    lines: crossings(14) + ring(7.5, 14, 1.8),
    repeatedLines:
      box(4.9, 5.8) +
      ring(7.5, 5.8, 1.8) +
      ring(7.5, 1.575, 0.23) +
      `M${point(0.9, 0)}L${point(0.9, 2.99)}${arcTo(6.75, 14.1, 2.99)}L${point(14.1, 0)}`,
  };
};

const baseball = (): PitchDrawing => {
  const { point, clockwiseArcTo, ring } = createPen(106, 160);
  const outfield = `M${point(53, 150)}L${point(0, 97)}L${point(0, 60)}${clockwiseArcTo(70, 106, 60)}L${point(106, 97)}Z`;
  return {
    ...GRASS,
    areas: [
      { color: OUTSIDE, path: `M0 0H66V100H0Z${outfield}` },
      { color: CLAY, path: `M${point(53, 154)}L${point(20, 121)}${clockwiseArcTo(34, 86, 121)}Z` },
      {
        color: GRASS.ground[0],
        path: `M${point(53, 146)}L${point(37, 130)}L${point(53, 114)}L${point(69, 130)}Z`,
      },
      { color: CLAY, path: ring(53, 131.6, 2.7) },
    ],
    lines: `M${point(0, 97)}L${point(53, 150)}L${point(106, 97)}`,
  };
};

const volleyball = (): PitchDrawing => {
  const { crossings } = createPen(9, 18);
  return { ground: TURF, lines: crossings(9), repeatedLines: crossings(6) };
};

const cricket = (): PitchDrawing => {
  const { box, line, point, clockwiseArcTo } = createPen(137, 150);
  const inner = `M${point(41.1, 64.9)}${clockwiseArcTo(27.4, 95.9, 64.9)}L${point(95.9, 85.1)}${clockwiseArcTo(27.4, 41.1, 85.1)}Z`;
  return {
    ...GRASS,
    areas: [
      { color: OUTSIDE, path: BESIDE_OVAL },
      { color: '#a08a5c', path: box(5, 22, 64) },
    ],
    lines: OVAL + inner,
    repeatedLines: line(65, 66.2, 72, 66.2),
  };
};

const drawings: Readonly<Record<number, () => PitchDrawing>> = {
  [SportIds.soccer]: soccer,
  [SportIds.rugby]: rugby,
  [SportIds.gaelicFootball]: gaelic,
  [SportIds.hurling]: gaelic,
  [SportIds.rugbyLeague]: rugbyLeague,
  [SportIds.hockey]: hockey,
  [SportIds.tennis]: tennis,
  [SportIds.lacrosse]: lacrosse,
  [SportIds.americanFootball]: americanFootball,
  [SportIds.aussieRules]: australianRules,
  [SportIds.basketball]: basketball,
  [SportIds.baseball]: baseball,
  [SportIds.volleyball]: volleyball,
  [SportIds.cricket]: cricket,
};

type SportId = number | null | undefined;

/**
 * The pitch for a session's sport or, if that is unknown, for the player's own sport. Defaults to a soccer pitch.
 */
export const getPitchImage = (sportId: SportId, playersSportId?: SportId): PitchDrawing =>
  (drawings[sportId || playersSportId || SportIds.soccer] ?? soccer)();
