import type { Pose } from '../studio/body';
import { figure } from '../studio/figure';
import type { Light, Shot, Thing } from '../studio/Shot';
import { vector } from '../studio/toShader';
import type { Vector } from '../vector';
import { holding } from './bodies';
import { paintRoutes } from './drills';
import { blueHour, dusk } from './lights';
import { type Draw, gym, outdoors } from './outdoors';
import { people } from './people';
import { ball, CHALK, cone, marker, NAVY, ORANGE } from './pitch';
import * as poses from './poses';
import { mat, outside } from './recovery';
import type { Variation } from './variationOf';

const SHIRTS: [Vector, ...Vector[]] = [ORANGE, CHALK, NAVY];

const sporty = (v: Variation) => {
  const dress = people(v);
  return () => dress(v.pick(SHIRTS), { socks: CHALK, boots: v.pick([ORANGE, CHALK]) });
};

/** On a mat indoors, seen from the side; `middle` is how high the eye looks. */
const onMat = (v: Variation, middle: number, things: readonly Thing[], lens = 1.25): Shot => ({
  ...gym(v),
  eye: [v.between(-0.3, 0.3), 0.85, -2.9],
  look: [0, middle, 0],
  lens,
  things: [mat, ...things],
});

const splitSquat: Draw = (v) => {
  const arm = { forward: 30, bend: 118, out: 18, inward: 40 };
  const pose: Pose = {
    lean: 4,
    rightLeg: { forward: 84, bend: 86, foot: 0 },
    leftLeg: { forward: -20, bend: 84, foot: -34 },
    rightArm: arm,
    leftArm: arm,
  };
  return onMat(v, 0.66, [figure(pose, sporty(v)())], 1.1);
};

const sidePlank: Draw = (v) => {
  const pose: Pose = {
    seat: 0.41,
    leftArm: { out: 73, bend: 90, inward: 73 },
    rightArm: { out: 107, bend: 2 },
  };
  // Turned to the eye, then tilted until the feet are down.
  const turned: Vector = [0, Math.PI / 2, (73 * Math.PI) / 180];
  return onMat(v, 0.62, [figure(pose, sporty(v)(), { at: [-0.05, 0, 0], turned })]);
};

const oneLegBridge: Draw = (v) => {
  const arm = { forward: 124, bend: 2, out: 12 };
  const pose = holding(
    {
      hips: [0, 0.36],
      lean: -124,
      feet: [
        [0.42, 0.08],
        [0.42, 0.08],
      ],
      toes: 0,
    },
    { nod: -18, leftLeg: { forward: 122, bend: 3, foot: 0 }, rightArm: arm, leftArm: arm },
  );
  return onMat(v, 0.42, [figure(pose, sporty(v)(), { at: [0.05, 0, 0] })]);
};

const hipOpener: Draw = (v) => {
  const pose = holding(
    {
      hips: [0, 0.41],
      lean: -4,
      hands: [
        [0.42, 0.56],
        [0.42, 0.56],
      ],
      feet: [
        [0.58, 0.08],
        [0.58, 0.08],
      ],
      toes: 0,
    },
    { leftLeg: { forward: -46, bend: 44, foot: 80 } },
  );
  return onMat(v, 0.5, [figure(pose, sporty(v)(), { at: [-0.1, 0, 0] })]);
};

/** One sinks forwards from the knees while the other holds the heels. */
const nordicCurl: Draw = (v) => {
  const dress = sporty(v);
  const [leg, arm] = [
    { forward: -40, bend: 50, foot: 80 },
    { forward: 8, bend: 72, out: 12 },
  ];
  const sinking: Pose = {
    lean: 40,
    nod: -14,
    seat: 0.44,
    rightLeg: leg,
    leftLeg: leg,
    rightArm: arm,
    leftArm: arm,
  };
  const folded = { forward: 42, bend: 132, foot: 80 };
  const helping = holding(
    {
      hips: [0, 0.43],
      lean: 40,
      hands: [
        [0.5, 0.14],
        [0.5, 0.14],
      ],
    },
    { rightLeg: folded, leftLeg: folded },
  );
  return onMat(
    v,
    0.52,
    [figure(sinking, dress(), { at: [0.42, 0, 0] }), figure(helping, dress(), { at: [-0.98, 0, 0] })],
    1.12,
  );
};

/** On a training ground, seen from the side; `routes` are painted on the grass. */
const onGround = (v: Variation, things: readonly Thing[], routes = ''): Shot => {
  const place = outside(v);
  return {
    ...place,
    floor: `${place.floor} ${routes}`,
    eye: [v.between(-0.5, 0.5), v.between(0.7, 1.0), -3.5],
    // The app cuts off a little above and below.
    look: [0, 0.9, 0],
    lens: 1.08,
    things,
  };
};

const pogoJumps: Draw = (v) => {
  const dress = sporty(v);
  const leg = { forward: 2, bend: 5, foot: -42, out: 2 };
  const arm = { forward: 8, bend: 78, out: 16 };
  const pose: Pose = { lean: 1, rightLeg: leg, leftLeg: leg, rightArm: arm, leftArm: arm };
  const turned: Vector = [0, 0.5, 0];
  return onGround(v, [
    figure({ ...pose, lift: 0.2 }, dress(), { at: [-0.45, 0, 0], turned }),
    figure(pose, dress(), { at: [0.6, 0, 0.5], turned }),
  ]);
};

const legSwings: Draw = (v) => {
  const post: Thing = {
    at: [-0.34, 0, 0.57],
    parts: [
      { shape: 'rod(p, vec3(0), vec3(0, 1.9, 0), 0.035, 0.035)', paint: `plain(${vector(ORANGE)}, 0.4)` },
    ],
  };
  const pose: Pose = {
    lean: -3,
    rightLeg: { forward: 68, bend: 6, foot: 0 },
    leftLeg: { bend: 2 },
    rightArm: { forward: -22, bend: 20, out: 20 },
    leftArm: { out: 74, bend: 8 },
  };
  return onGround(v, [post, figure(pose, sporty(v)(), { turned: [0, -0.55, 0] })]);
};

const highKnees: Draw = (v) => {
  const pose: Pose = {
    lean: 2,
    twist: 10,
    rightLeg: { forward: 94, bend: 92, foot: 4 },
    leftLeg: { forward: -2, bend: 4, foot: -28 },
    rightArm: { forward: -42, bend: 92, out: 10 },
    leftArm: { forward: 42, bend: 96, out: 10, inward: 15 },
    lift: 0.03,
  };
  return onGround(v, [figure(pose, sporty(v)(), { turned: [0, v.between(0.1, 0.35), 0] })]);
};

/** One player lets himself fall forwards, and another has just had to step. */
const fallingStart: Draw = (v) => {
  const dress = sporty(v);
  const leg = { forward: -27, bend: 2, foot: -24 };
  const falling: Pose = {
    lean: 28,
    nod: 4,
    rightLeg: leg,
    leftLeg: leg,
    rightArm: { forward: -28, bend: 30, out: 6 },
    leftArm: { forward: -14, bend: 30, out: 6 },
  };
  return onGround(v, [
    figure(falling, dress(), { at: [-0.75, 0, 0] }),
    figure({ ...poses.sprint, lean: 30 }, dress(), { at: [1, 0, 0.7] }),
  ]);
};

const lateralShuffle: Draw = (v) => {
  const arm = { forward: 26, bend: 80, out: 30, inward: 10 };
  const pose: Pose = {
    lean: 26,
    nod: -16,
    rightLeg: { forward: 44, bend: 66, out: 30, foot: 22 },
    leftLeg: { forward: 40, bend: 62, out: 20, foot: 22 },
    rightArm: arm,
    leftArm: arm,
  };
  const sideways = [-1.3, 1.3].map((x) => [[0, -0.5] as const, [x, -0.5] as const]);
  return onGround(
    v,
    [
      marker(-1.6, 0.1, ORANGE, 1.4),
      marker(1.6, 0.1, ORANGE, 1.4),
      figure(pose, sporty(v)(), { turned: [0, 1.45, 0] }),
    ],
    paintRoutes(sideways, [], 0.4),
  );
};

const stopAndGo: Draw = (v) => {
  const pose: Pose = {
    lean: 20,
    nod: -8,
    rightLeg: { forward: 62, bend: 58, foot: 4 },
    leftLeg: { forward: 2, bend: 62, foot: -40 },
    rightArm: { forward: -20, bend: 60, out: 28 },
    leftArm: { forward: 34, bend: 60, out: 24 },
  };
  const ways = [
    [
      [-1.5, -0.6],
      [0.4, -0.6],
    ],
    [
      [0.8, -0.6],
      [1.5, -0.6],
    ],
  ] as const;
  return onGround(v, [figure(pose, sporty(v)()), cone(0.95, 0.4)], paintRoutes(ways, [], 0.4));
};

const toeTaps: Draw = (v) => {
  const pose = holding(
    {
      hips: [0, 0.93],
      lean: 6,
      feet: [
        [0.33, 0.3],
        [0, 0.085],
      ],
      toes: 8,
    },
    {
      nod: 16,
      rightArm: { forward: -24, bend: 70, out: 18 },
      leftArm: { forward: 26, bend: 74, out: 18 },
    },
  );
  return onGround(v, [figure(pose, sporty(v)(), { turned: [0, 0.45, 0] }), ball(0.29, -0.25, [1, 2, 0.4])]);
};

type Place = readonly [x: number, z: number];

/** Alone in a yard with a ball and a wall, which stands to the right. */
const atWall =
  (pose: Pose, [x, z]: Place, turn: number, [ballX, ballZ]: Place, routes: string): Draw =>
  (v) =>
    outdoors({
      ground: 'street',
      light: v.pick<Light>([dusk, dusk, blueHour]),
      eye: [-2.2, 1.15, -3.7],
      look: [0.05, 0.8, 0.2],
      lens: 1.05,
      exposure: 1.35,
      things: [
        {
          at: [2.25, 0, 1],
          parts: [
            { shape: 'box(p - vec3(0, 1.1, 0), vec3(0.15, 1.1, 4.5), 0.01)', paint: 'bricks(p)' },
            {
              shape: 'box(p - vec3(0, 2.24, 0), vec3(0.2, 0.05, 4.55), 0.015)',
              paint: 'plain(vec3(0.2), 0.1)',
            },
          ],
        },
        figure(pose, sporty(v)(), { at: [x, 0, z], turned: [0, turn, 0] }),
        ball(ballX, ballZ, [1, 2, v.next()]),
      ],
      floor: `color = asphalt(p, vec3(0.06, 0.066, 0.078)) * (0.55 + 0.7 * exp(-dot(p - EYE.xz, p - EYE.xz) / 500.0));
  ${routes}`,
    });

const passed = (from: Place, to: Place) => paintRoutes([], [[from, to]], 0.55);

const sideOn: Pose = {
  lean: 10,
  nod: 6,
  rightLeg: { forward: 30, bend: 22, out: 12, foot: -4 },
  leftLeg: { forward: -4, bend: 14, out: 8 },
  rightArm: { forward: -10, bend: 40, out: 42 },
  leftArm: { forward: 10, bend: 40, out: 46 },
};

const awayFromWall: readonly Place[] = [
  [-0.4, 0.15],
  [-1.2, 0],
  [-2, -0.1],
];

/** Each shows what its name says, so that players can copy it. */
export const exerciseDraws = {
  pogoJumps,
  legSwings,
  highKnees,
  fallingStart,
  lateralShuffle,
  stopAndGo,
  toeTaps,
  splitSquat,
  sidePlank,
  oneLegBridge,
  hipOpener,
  nordicCurl,
  wallPass: atWall(poses.shoot, [-0.9, 0.2], 0, [0.15, 0.05], passed([0.4, 0.05], [1.9, 0.05])),
  wallStop: atWall(poses.dribble, [-0.9, 0.2], 0, [-0.25, 0.05], passed([1.9, 0.35], [0, 0.1])),
  wallOpenUp: atWall(sideOn, [-0.5, 0.4], 1.5, [-0.82, -0.2], passed([1.9, 0.1], [-0.55, -0.2])),
  wallTurn: atWall(poses.dribble, [0.6, 0.2], Math.PI, [-0.15, 0.2], paintRoutes([awayFromWall], [], 0.55)),
} satisfies Record<string, Draw>;
