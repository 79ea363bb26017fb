import { clamp, dot, mix, noise, normalize, smoothstep, subtract, type Vector } from './vector';

/** What a ball's surface is like at a direction from its centre. */
type Surface = { color: Vector; height: number; gloss: number };

export type Ball = {
  /** Half the length of the long axis by half the width, in metres. */
  size: readonly [number, number];
  surface: (direction: Vector) => Surface;
};

const WHITE: Vector = [0.86, 0.87, 0.88];
const BLACK: Vector = [0.03, 0.032, 0.036];
const ORANGE: Vector = [1, 0.2, 0.01];

const GOLDEN = (1 + Math.sqrt(5)) / 2;
const signs = [-1, 1];
const turns = ([x, y, z]: Vector): Vector[] => [
  [x, y, z],
  [z, x, y],
  [y, z, x],
];
const pentagons = signs.flatMap((a) => signs.flatMap((b) => turns(normalize([0, a, b * GOLDEN]))));
const hexagons = [
  ...signs.flatMap((a) => signs.flatMap((b) => signs.map((c) => normalize([a, b, c])))),
  ...signs.flatMap((a) => signs.flatMap((b) => turns(normalize([0, a * GOLDEN, b / GOLDEN])))),
];
/** How far a football's faces lie from its centre. */
const PENTAGON_DISTANCE = 0.9393;
const HEXAGON_DISTANCE = 0.9149;

const football = (direction: Vector): Surface => {
  const nearest = (centres: Vector[]) =>
    centres.map((centre) => dot(centre, direction)).sort((a, b) => b - a);
  const [pentagon = 0] = nearest(pentagons);
  const [hexagon = 0, nextHexagon = 0] = nearest(hexagons);
  const scores = [pentagon / PENTAGON_DISTANCE, hexagon / HEXAGON_DISTANCE, nextHexagon / HEXAGON_DISTANCE];
  const isPentagon = (scores[0] ?? 0) > (scores[1] ?? 0);
  const [best = 0, second = 0] = scores.sort((a, b) => b - a);
  const seam = smoothstep(0.002, 0.022, best - second);
  return { color: mix(BLACK, isPentagon ? [0.05, 0.055, 0.065] : WHITE, seam), height: seam, gloss: 0.5 };
};

/** Three strips on each of six sides. */
const strips = (direction: Vector): Surface => {
  const size = direction.map(Math.abs);
  const side = size.indexOf(Math.max(...size));
  const main = size[side] ?? 1;
  const across = (direction[(side + 1) % 3] ?? 0) / main;
  const along = (size[(side + 2) % 3] ?? 0) / main;
  const toSeam = Math.min(Math.abs(Math.abs(across) - 0.36), 1 - Math.abs(across), 1 - along);
  const seam = smoothstep(0.008, 0.05, toSeam);
  return { color: mix([0.12, 0.13, 0.15], WHITE, seam), height: seam, gloss: 0.45 };
};

/** The closed line that divides a tennis ball's cover in two. */
const curve = Array.from({ length: 240 }, (_, step): Vector => {
  const angle = (step / 240) * 2 * Math.PI;
  return normalize([
    0.72 * Math.cos(angle) + 0.28 * Math.cos(3 * angle),
    0.72 * Math.sin(angle) - 0.28 * Math.sin(3 * angle),
    0.9 * Math.sin(2 * angle),
  ]);
});
const toCurve = (direction: Vector) =>
  Math.min(...curve.map((point) => Math.hypot(...subtract(point, direction))));

const tennis = (direction: Vector): Surface => {
  const seam = smoothstep(0.035, 0.06, toCurve(direction));
  const [x, y, z] = direction;
  const felt = noise(x * 60 + z * 31, y * 60 + z * 47) * 0.6 + noise(x * 140 - z * 90, y * 140) * 0.4;
  return { color: mix(WHITE, [0.62, 0.8, 0.06], seam), height: seam * 0.8 + felt * 0.35, gloss: 0.05 };
};

const sliotar = (direction: Vector): Surface => {
  const distance = toCurve(direction);
  const rib = smoothstep(0.12, 0.085, distance);
  const groove = smoothstep(0.0, 0.03, distance);
  return { color: mix(WHITE, [0.1, 0.1, 0.11], rib), height: rib * groove * 1.6, gloss: 0.3 };
};

const cricket = (direction: Vector): Surface => {
  const [across, up, along] = direction;
  const turn = Math.atan2(up, along);
  const row = Math.abs(Math.abs(across) - 0.075) < 0.02 || Math.abs(Math.abs(across) - 0.14) < 0.018;
  const isStitch = row && Math.sin(turn * 75) > -0.1;
  const seam = smoothstep(0.19, 0.15, Math.abs(across));
  const leather: Vector = [0.5, 0.025, 0.03];
  return { color: isStitch ? WHITE : leather, height: seam * 0.5 + (isStitch ? 0.5 : 0), gloss: 0.9 };
};

/** Dimples in rows, as on a hockey ball. */
const dimples = (direction: Vector): Surface => {
  const [x, y, z] = direction;
  const row = Math.round(Math.asin(clamp(y, -1, 1)) / 0.17);
  const around = Math.max(1, Math.round(Math.cos(row * 0.17) * 37));
  const turn = (Math.atan2(x, z) / (2 * Math.PI)) * around + (row % 2) / 2;
  const fromRow = Math.asin(clamp(y, -1, 1)) / 0.17 - row;
  const dimple = smoothstep(0.2, 0.42, Math.hypot(turn - Math.round(turn), fromRow));
  return { color: [0.85, 0.86, 0.84], height: dimple, gloss: 0.6 };
};

const rubber = (direction: Vector): Surface => {
  const [x, y, z] = direction;
  return { color: ORANGE, height: noise(x * 90 + z * 40, y * 90) * 0.12, gloss: 0.35 };
};

/** Four leather panels from tip to tip; the long axis is x. */
const panels =
  (leather: Vector, band: Vector, bandFrom: number, laces: Vector) =>
  (direction: Vector): Surface => {
    const [along, up, across] = direction;
    const turn = Math.atan2(up, across);
    const panel = Math.abs(((turn / (Math.PI / 2)) % 1) + (turn < 0 ? 1 : 0) - 0.5);
    const girth = Math.hypot(up, across);
    const seam = smoothstep(0.5, 0.5 - 0.028 / Math.max(girth, 0.05), panel);
    const isBand = smoothstep(bandFrom, bandFrom + 0.02, Math.abs(along));
    const stripe = smoothstep(bandFrom + 0.13, bandFrom + 0.11, Math.abs(along)) * isBand;
    const overLace = Math.abs(along) < 0.3 && up > 0 && Math.abs(across) < 0.025;
    const crossLace =
      Math.abs(along) < 0.31 && up > 0 && Math.abs(across) < 0.1 && Math.cos(along * 82) > 0.55;
    const isLace = overLace || crossLace;
    const grain = noise(along * 130, turn * 45) * 0.25;
    const color = isLace ? laces : mix(leather, band, stripe);
    return {
      color: mix(BLACK, color, 0.25 + 0.75 * seam),
      height: seam + grain + (isLace ? 0.8 : 0),
      gloss: 0.35,
    };
  };

export const balls = {
  soccer: { size: [0.11, 0.11], surface: football },
  gaelic: { size: [0.11, 0.11], surface: strips },
  tennis: { size: [0.085, 0.085], surface: tennis },
  hurling: { size: [0.085, 0.085], surface: sliotar },
  cricket: { size: [0.085, 0.085], surface: cricket },
  hockey: { size: [0.085, 0.085], surface: dimples },
  lacrosse: { size: [0.08, 0.08], surface: rubber },
  rugby: { size: [0.145, 0.1], surface: panels(WHITE, ORANGE, 0.55, WHITE) },
  american: { size: [0.145, 0.09], surface: panels([0.3, 0.1, 0.04], WHITE, 0.62, WHITE) },
  aussie: { size: [0.14, 0.1], surface: panels([0.62, 0.05, 0.03], [0.55, 0.04, 0.02], 2, WHITE) },
} satisfies Record<string, Ball>;
