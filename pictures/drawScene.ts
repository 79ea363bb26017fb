import type { Ball } from './balls';
import {
  add,
  clamp,
  dot,
  length,
  mix,
  multiply,
  noise,
  normalize,
  rotate,
  scale,
  smoothstep,
  subtract,
  type Vector,
} from './vector';

/** In metres: x to the right, y up, z away from the eye. */
export type Scene = {
  eyeHeight: number;
  /** How far the light on the ground reaches: 1 stands for a few steps. */
  reach?: number;
  /** The height of the horizon: 0 at the top of the picture, 1 at its bottom. */
  horizon: number;
  ground: 'grass' | 'clay' | 'court';
  /** Lines on the ground, from x, z to x, z. */
  lines?: readonly (readonly [number, number, number, number])[];
  /** Circles on the ground: x, z, radius. */
  circles?: readonly (readonly [number, number, number])[];
  /** Posts and bars between two points, with their thickness. */
  posts?: readonly (readonly [from: Vector, to: Vector, thickness: number])[];
  /** A glowing run over the ground. */
  run?: readonly (readonly [number, number])[];
  /** Darkens the lower half of the picture, where the app shows texts. */
  isCaptioned?: boolean;
  ball?: { kind: Ball; at: readonly [x: number, z: number]; turned: Vector };
};

export const SIZE = { width: 780, height: 1688 };

const FOCUS = 0.95;
const KEY_LIGHT = normalize([-0.55, 0.95, -0.5]);
const BACK_LIGHT = normalize([0.85, 0.5, 0.75]);
const KEY_COLOR: Vector = [1.5, 1.55, 1.65];
const BACK_COLOR: Vector = [2.4, 0.8, 0.25];
const FOG: Vector = [0.022, 0.04, 0.068];
const LINE_COLOR: Vector = [0.75, 0.78, 0.8];
const RUN_COLOR: Vector = [2.6, 0.42, 0.015];
const LINE_WIDTH = 0.1;

const toSegment = (x: number, y: number, [x1, y1, x2, y2]: readonly [number, number, number, number]) => {
  const [dx, dy] = [x2 - x1, y2 - y1];
  const part = clamp(((x - x1) * dx + (y - y1) * dy) / (dx * dx + dy * dy || 1));
  return Math.hypot(x - x1 - part * dx, y - y1 - part * dy);
};

const GROUND_COLORS = {
  grass: [0.045, 0.13, 0.05],
  clay: [0.2, 0.07, 0.035],
  court: [0.03, 0.09, 0.17],
} as const;

const groundColor = (scene: Scene, x: number, z: number): Vector => {
  const base = GROUND_COLORS[scene.ground];
  const detail = 1 - smoothstep(1.5, 9, z);
  if (scene.ground !== 'grass') return scale(base, 0.85 + detail * 0.35 * (noise(x * 260, z * 260) - 0.5));
  const stripe = smoothstep(-0.15, 0.15, Math.sin((x + 2.5) * 0.62)) * 0.4 + 0.8;
  const blades = noise(x * 330, z * 95) * 0.6 + noise(x * 150 + 9, z * 40) * 0.4;
  return scale(base, stripe * (1 + detail * 1.7 * (blades - 0.5)));
};

/** How much of a line covers the pixel, whose own width on the ground is `blur`. */
const covers = (distance: number, halfWidth: number, blur: number) =>
  1 - smoothstep(halfWidth - blur / 2, halfWidth + blur, distance);

const drawGround = (scene: Scene, x: number, z: number): Vector => {
  const blur = 0.002 + (z * z) / (scene.eyeHeight * SIZE.height * FOCUS);
  const sideways = 0.002 + z / (SIZE.height * FOCUS);
  const lines = (scene.lines ?? []).map((line) =>
    covers(toSegment(x, z, line), LINE_WIDTH / 2, line[1] === line[3] ? blur : sideways),
  );
  const circles = (scene.circles ?? []).map(([cx, cz, radius]) =>
    covers(Math.abs(Math.hypot(x - cx, z - cz) - radius), LINE_WIDTH / 2, (blur + sideways) / 2),
  );
  const paint = Math.max(0, ...lines, ...circles) * Math.min(1, LINE_WIDTH / blur);
  const worn = 0.82 + 0.18 * noise(x * 120, z * 60);
  const reach = scene.reach ?? 1;
  const pool = 0.22 + Math.exp(-((x * x) / 30 + (z - 3 * reach) ** 2 / 260) / reach ** 2);
  let color = scale(mix(groundColor(scene, x, z), LINE_COLOR, paint * worn), pool);
  if (scene.run) {
    const corners = scene.run;
    const distance = Math.min(
      ...corners.slice(1).map(([x2, z2], index) => {
        const [x1 = 0, z1 = 0] = corners[index] ?? [];
        return toSegment(x, z, [x1, z1, x2, z2]);
      }),
    );
    color = add(
      color,
      scale(
        RUN_COLOR,
        covers(distance, 0.01 + scene.eyeHeight * 0.007, sideways) + 0.07 / (1 + distance * distance * 40),
      ),
    );
  }
  return color;
};

const sunlamps = [-0.175, -0.155, -0.135, 0.135, 0.155, 0.175].flatMap((x) =>
  [0, 0.017, 0.034].map((y) => [x, y] as const),
);

/** The stand and its lamps. `x` and `up` are measured from the middle of the horizon, in picture heights. */
const drawSky = (scene: Scene, x: number, up: number): Vector => {
  const sky = mix(FOG, [0.006, 0.012, 0.028], smoothstep(0, 0.4, up));
  const roof = 0.062 + x * x * 0.16;
  const crowd = noise(x * 420, up * 420) ** 7 * 0.55 * (1 - smoothstep(0.4, 1, up / roof));
  const stand = add([0.014, 0.019, 0.028], scale([1, 0.85, 0.7], crowd));
  const haze = Math.exp(-up * 26);
  let color = up < roof ? mix(stand, scale(FOG, 1.6), haze) : sky;
  const lift = scene.horizon * 0.6;
  for (const [lampX, lampY] of sunlamps) {
    const [dx, dy] = [x - lampX, up - lampY - lift];
    const squared = dx * dx + dy * dy;
    const glow = 0.0000065 / (squared + 0.0000045) + 0.00008 / (squared + 0.0026);
    const streak = 0.0004 / (Math.abs(dy) * 9 + 0.003) / (1 + dx * dx * 300);
    color = add(color, scale([0.86, 0.95, 1.1], glow + streak * 0.11));
  }
  return color;
};

type FlatPost = { line: readonly [number, number, number, number]; half: number; light: number };

/** The posts, projected into the picture. */
const flatten = (scene: Scene): FlatPost[] =>
  (scene.posts ?? []).map(([from, to, thickness]) => {
    const project = ([x, y, z]: Vector) => [(x / z) * FOCUS, ((y - scene.eyeHeight) / z) * FOCUS] as const;
    const width = (thickness * FOCUS * (1 / from[2] + 1 / to[2])) / 2;
    const pixel = 1 / SIZE.height;
    return {
      line: [...project(from), ...project(to)],
      half: Math.max(width / 2, pixel / 2),
      light: Math.min(1, width / pixel),
    };
  });

const drawPosts = (posts: FlatPost[], x: number, up: number, behind: Vector) => {
  let color = behind;
  for (const { line, half, light } of posts) {
    const cover = 1 - smoothstep(half - 0.4 / SIZE.height, half + 0.8 / SIZE.height, toSegment(x, up, line));
    if (cover > 0) color = mix(color, [0.7, 0.74, 0.8], cover * light);
  }
  return color;
};

type PlacedBall = NonNullable<Scene['ball']> & { centre: Vector };

/** Lets the ball touch the ground, whichever way its long axis points. */
const placed = (ball: NonNullable<Scene['ball']>): PlacedBall => {
  const [long, wide] = ball.kind.size;
  const tilt = rotate([1, 0, 0], ball.turned)[1];
  const height = Math.hypot(long * tilt, wide * Math.sqrt(1 - tilt * tilt));
  return { ...ball, centre: [ball.at[0], height, ball.at[1]] };
};

/** Converts to the ball's own coordinates, in which it is a sphere of radius 1 with its long axis along x. */
const toBall = ({ kind, turned }: PlacedBall, vector: Vector): Vector => {
  const [x, y, z] = rotate(rotate(rotate(vector, [0, 0, -turned[2]]), [0, -turned[1], 0]), [
    -turned[0],
    0,
    0,
  ]);
  return [x / kind.size[0], y / kind.size[1], z / kind.size[1]];
};

const fromBallNormal = ({ kind, turned }: PlacedBall, [x, y, z]: Vector) =>
  normalize(rotate([x / kind.size[0], y / kind.size[1], z / kind.size[1]], turned));

const hitBall = (ball: PlacedBall, eye: Vector, ray: Vector) => {
  const [start, way] = [toBall(ball, subtract(eye, ball.centre)), toBall(ball, ray)];
  const [a, b, c] = [dot(way, way), dot(start, way), dot(start, start) - 1];
  const root = b * b - a * c;
  return root < 0 ? undefined : add(start, scale(way, (-b - Math.sqrt(root)) / a));
};

const BUMP = 0.05;
const STEP = 0.006;

const drawBall = (ball: PlacedBall, point: Vector, ray: Vector): Vector => {
  const { color, height, gloss } = ball.kind.surface(point);
  const slope = ([0, 1, 2] as const).map((axis) => {
    const beside: [number, number, number] = [...point];
    beside[axis] += STEP;
    return ball.kind.surface(normalize(beside)).height - height;
  });
  const [sx = 0, sy = 0, sz = 0] = slope;
  const bumped = subtract(point, scale([sx, sy, sz], BUMP / STEP / 8));
  const normal = fromBallNormal(ball, bumped);
  const lit = (light: Vector) => clamp(dot(normal, light));
  const shine = (light: Vector) => clamp(dot(normal, normalize(subtract(light, ray)))) ** 38 * gloss;
  const edge = (1 - clamp(-dot(normal, ray))) ** 3;
  const ambient = scale([0.06, 0.085, 0.12], 0.55 + 0.45 * normal[1]);
  const grounded = smoothstep(-1.15, 0.1, normal[1]);
  const diffuse = add(
    add(scale(KEY_COLOR, lit(KEY_LIGHT) * 0.62), scale(BACK_COLOR, lit(BACK_LIGHT) * 0.8)),
    ambient,
  );
  const reflected = add(
    scale(KEY_COLOR, shine(KEY_LIGHT)),
    scale(BACK_COLOR, shine(BACK_LIGHT) + edge * 0.28),
  );
  return add(scale(multiply(color, diffuse), grounded), scale(reflected, grounded * 0.5));
};

/** How much light a point on the ground gets beside the ball, from 0 to 1. */
const shade = (ball: PlacedBall, x: number, z: number) => {
  const toCentre = subtract(ball.centre, [x, 0, z]);
  const reach = (ball.kind.size[0] + ball.kind.size[1]) / 2;
  const distance = length(toCentre);
  const contact = 1 - (ball.centre[1] / distance) ** 3;
  const alongLight = dot(toCentre, KEY_LIGHT);
  const aside = Math.sqrt(Math.max(0, distance * distance - alongLight * alongLight));
  const cast = alongLight > 0 ? smoothstep(reach * 0.7, reach * 1.25, aside) : 1;
  return contact * (0.35 + 0.65 * cast);
};

const film = (light: number) => clamp(1 - Math.exp(-light * 1.5)) ** (1 / 1.72) * 255;

export const drawScene = (scene: Scene) => {
  const { width, height } = SIZE;
  const pixels = new Uint8Array(width * height * 4);
  const eye: Vector = [0, scene.eyeHeight, 0];
  const ball = scene.ball && placed(scene.ball);
  const posts = flatten(scene);

  const drawRay = (column: number, row: number): Vector => {
    const x = (column - width / 2) / height;
    const up = scene.horizon - row / height;
    const ray = normalize([x, up, FOCUS]);
    const hit = ball && hitBall(ball, eye, ray);
    if (ball && hit) return drawBall(ball, hit, ray);
    if (up >= 0) return drawPosts(posts, x, up, drawSky(scene, x, up));
    const z = (scene.eyeHeight * FOCUS) / -up;
    const ground = scale(drawGround(scene, (x * z) / FOCUS, z), ball ? shade(ball, (x * z) / FOCUS, z) : 1);
    const far = mix(ground, scale(FOG, 1.6), 1 - Math.exp(-z / 55));
    return drawPosts(posts, x, up, far);
  };

  for (let row = 0; row < height; row += 1) {
    for (let column = 0; column < width; column += 1) {
      const samples = [drawRay(column + 0.25, row + 0.3), drawRay(column + 0.75, row + 0.7)];
      const [first = [0, 0, 0], second = first] = samples;
      const vignette = 1 - 0.5 * ((column / width - 0.5) ** 2 + (row / height - 0.5) ** 2) * 2;
      const caption = scene.isCaptioned ? 1 - 0.78 * smoothstep(0.42, 0.92, row / height) : 1;
      const light = scale(add(first, second), 0.5 * vignette * caption);
      pixels.set([film(light[0]), film(light[1]), film(light[2]), 255], (row * width + column) * 4);
    }
  }
  return pixels;
};
