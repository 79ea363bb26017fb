import { balls } from './balls';
import type { Scene } from './drawScene';
import type { Vector } from './vector';

type Posts = NonNullable<Scene['posts']>;

const frame = (z: number, width: number, height: number, thickness = 0.14): Posts => {
  const corner = (side: number, y: number): Vector => [(side * width) / 2, y, z];
  return [
    [corner(-1, 0), corner(-1, height), thickness],
    [corner(1, 0), corner(1, height), thickness],
    [corner(-1, height), corner(1, height), thickness],
  ];
};

/** Strings from the bar down to the ground behind it, and level ones between them. */
const net = (z: number, width: number, height: number, depth: number, gap: number): Posts => {
  const [columns, rows] = [Math.round(width / gap), Math.round(height / gap)];
  const strings = Array.from({ length: columns + 1 }, (_, index): Posts[number] => {
    const x = (index / columns - 0.5) * width;
    return [[x, 0, z + depth], [x, height, z], 0.012];
  });
  const levels = Array.from({ length: rows }, (_, index): Posts[number] => {
    const [y, back] = [(index / rows) * height, z + depth * (1 - index / rows)];
    return [[-width / 2, y, back], [width / 2, y, back], 0.012];
  });
  return [...strings, ...levels];
};

const goal = (z: number, width: number, height: number, gap = 0.32): Posts => [
  ...net(z, width, height, height * 0.6, gap),
  ...frame(z, width, height),
];

/** Two tall posts with a bar between them. */
const tallPosts = (z: number, width: number, bar: number, top: number): Posts => [
  ...frame(z, width, bar),
  [[-width / 2, bar, z], [-width / 2, top, z], 0.12],
  [[width / 2, bar, z], [width / 2, top, z], 0.12],
];

const pole = (x: number, z: number, height: number, thickness = 0.14): Posts[number] => [
  [x, 0, z],
  [x, height, z],
  thickness,
];

/** A smooth path through the points. */
const path = (...points: readonly (readonly [number, number])[]) =>
  points.slice(0, -1).flatMap((start, index) => {
    const end = points[index + 1] ?? start;
    const [before, after] = [points[index - 1] ?? start, points[index + 2] ?? end];
    return Array.from({ length: 17 }, (_, step) => {
      const part = step / 16;
      const along = (axis: 0 | 1) => {
        const [a, b, c, d] = [before[axis], start[axis], end[axis], after[axis]];
        return b + 0.5 * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
      };
      return [along(0), along(1)] as const;
    });
  });

const across = (z: number) => [-60, z, 60, z] as const;
const ahead = (x: number, from = 0.1, to = 100) => [x, from, x, to] as const;

/** A success screen shows its words above the ball, so the ball is low in the picture. */
const successScreen = { eyeHeight: 0.3, horizon: 0.6, ground: 'grass' } as const;

/** A pitch seen from the halfway line: its half with the boxes and the goal. */
const halfPitch = {
  lines: [
    across(2),
    [-34, 2, -34, 54],
    [34, 2, 34, 54],
    [-34, 54, 34, 54],
    [-20, 37.5, 20, 37.5],
    [-20, 37.5, -20, 54],
    [20, 37.5, 20, 54],
    [-9, 48.5, 9, 48.5],
    [-9, 48.5, -9, 54],
    [9, 48.5, 9, 54],
  ],
  circles: [[0, 2, 9.15]],
  posts: goal(54, 7.3, 2.44, 0.6),
} as const;

export const scenes: Record<string, Scene> = {
  mod_1: {
    ...successScreen,
    lines: [across(0.98)],
    posts: goal(42, 7.3, 2.44, 0.4),
    ball: { kind: balls.soccer, at: [0, 0.98], turned: [0.5, 0.4, 0.2] },
  },
  mod_2: {
    ...successScreen,
    lines: [across(16), [-9, 10.5, 9, 10.5], [-9, 10.5, -9, 16], [9, 10.5, 9, 16]],
    posts: goal(16, 7.3, 2.44),
    ball: { kind: balls.soccer, at: [0.03, 0.85], turned: [1.3, 0.9, 0.5] },
  },
  mod_3: {
    ...successScreen,
    lines: [across(6)],
    circles: [[0, 6, 4]],
    posts: goal(50, 7.3, 2.44, 0.6),
    run: path([-0.06, 0.9], [-0.5, 2.4], [0.7, 4.5], [-1.2, 8], [2.2, 15], [0, 50]),
    ball: { kind: balls.soccer, at: [-0.06, 0.9], turned: [0.2, 1.9, 0.9] },
  },
  mod_Rugby: {
    ...successScreen,
    lines: [across(1.6), across(28)],
    posts: tallPosts(28, 5.6, 3, 13),
    ball: { kind: balls.rugby, at: [0, 0.95], turned: [0.5, 0.5, 1.15] },
  },
  mod_GaelicFootball: {
    ...successScreen,
    lines: [across(13), across(26)],
    posts: [...net(26, 6.5, 2.5, 1.5, 0.4), ...tallPosts(26, 6.5, 2.5, 9)],
    ball: { kind: balls.gaelic, at: [0, 0.92], turned: [0.5, 0.6, 0.35] },
  },
  mod_Hurling: {
    ...successScreen,
    lines: [across(1.35), across(30)],
    posts: [...net(30, 6.5, 2.5, 1.5, 0.4), ...tallPosts(30, 6.5, 2.5, 10)],
    ball: { kind: balls.hurling, at: [0.02, 0.78], turned: [0.7, 0.9, 0.3] },
  },
  mod_FieldHockey: {
    ...successScreen,
    ground: 'court',
    lines: [across(14.6)],
    circles: [[0, 14.6, 13.2]],
    posts: goal(14.6, 3.66, 2.14, 0.2),
    ball: { kind: balls.hockey, at: [0, 0.8], turned: [0.4, 0.2, 0.5] },
  },
  mod_Tennis: {
    ...successScreen,
    ground: 'clay',
    lines: [across(1.25), ahead(0, 5.4, 18), across(5.4), ahead(-4.1), ahead(4.1)],
    posts: [...net(11.8, 11, 0.93, 0, 0.09), [[-5.5, 0.95, 11.8], [5.5, 0.95, 11.8], 0.07]],
    ball: { kind: balls.tennis, at: [0, 0.75], turned: [0.9, 0.5, 0.4] },
  },
  mod_Lacrosse: {
    ...successScreen,
    lines: [across(9.5)],
    circles: [[0, 9.5, 2.74]],
    posts: goal(9.5, 1.83, 1.83, 0.14),
    ball: { kind: balls.lacrosse, at: [0, 0.78], turned: [0, 0, 0.2] },
  },
  mod_AmericanFootball: {
    ...successScreen,
    lines: [
      ...Array.from({ length: 9 }, (_, index) => across(1.5 + index * 4.57)),
      ...Array.from({ length: 40 }, (_, index) => {
        const [side, z] = [index % 2 ? 1 : -1, 1.5 + Math.floor(index / 2) * 0.914];
        return [side * 1.6, z, side * 2.2, z] as const;
      }),
    ],
    posts: [
      pole(0, 40, 3),
      [[-2.8, 3, 40], [2.8, 3, 40], 0.14],
      [[-2.8, 3, 40], [-2.8, 13, 40], 0.12],
      [[2.8, 3, 40], [2.8, 13, 40], 0.12],
    ],
    ball: { kind: balls.american, at: [0, 0.9], turned: [0.7, 0.45, 0.35] },
  },
  mod_AussieRules: {
    ...successScreen,
    lines: [across(42), [-3.2, 33, 3.2, 33], [-3.2, 33, -3.2, 42], [3.2, 33, 3.2, 42]],
    posts: [pole(-3.2, 42, 15), pole(3.2, 42, 15), pole(-9.6, 42, 10), pole(9.6, 42, 10)],
    ball: { kind: balls.aussie, at: [0, 0.92], turned: [0.6, -0.5, -0.45] },
  },
  mod_Cricket: {
    ...successScreen,
    lines: [across(1.3), across(3.4), ahead(-1.32, 1.3, 3.4), ahead(1.32, 1.3, 3.4)],
    posts: [
      pole(-0.115, 3.4, 0.71, 0.036),
      pole(0, 3.4, 0.71, 0.036),
      pole(0.115, 3.4, 0.71, 0.036),
      [[-0.13, 0.72, 3.4], [0.13, 0.72, 3.4], 0.018],
    ],
    ball: { kind: balls.cricket, at: [-0.03, 0.78], turned: [0.5, 0.55, 0.45] },
  },
  pitchRun: {
    eyeHeight: 1.4,
    reach: 5,
    horizon: 0.42,
    ground: 'grass',
    lines: [across(9), across(26)],
    run: path([-1.6, 2.6], [0.3, 4.6], [-1.4, 7], [2.6, 10.5], [-2.5, 17], [3.5, 26], [-1, 44]),
  },
  intro1: {
    isCaptioned: true,
    ...halfPitch,
    eyeHeight: 11,
    reach: 6,
    horizon: 0.13,
    ground: 'grass',
    run: path([-5, 15], [5, 22], [-4, 26], [7, 31], [10, 39], [1, 43], [-9, 38], [-8, 31], [0, 34], [4, 47]),
  },
  intro2: {
    isCaptioned: true,
    eyeHeight: 0.23,
    horizon: 0.25,
    ground: 'grass',
    lines: [across(3)],
    posts: goal(38, 7.3, 2.44, 0.5),
    run: path([0, 0.95], [0.5, 2.2], [-0.6, 4.5], [1.6, 9], [-1, 18], [0.5, 38]),
    ball: { kind: balls.soccer, at: [0, 0.95], turned: [0.8, 0.2, 1.1] },
  },
  intro3: {
    isCaptioned: true,
    ...halfPitch,
    eyeHeight: 0.5,
    reach: 2,
    horizon: 0.27,
    ground: 'grass',
    ball: { kind: balls.soccer, at: [0, 2.2], turned: [0.3, 0.7, 0.2] },
  },
};
