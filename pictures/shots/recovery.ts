/*
 * Composes recovery pictures: each draw takes a variation and returns a shot, usually by spreading
 * a ready setting and then adding its own camera and things, which win. Bodies come from `poses`
 * or from `holding`, which takes positions for hips, hands and feet, so furniture and the pose
 * that uses it have to move together. The same `v` is handed on to the helpers, which makes the
 * order of calls part of the result.
 */
import type { Pose } from '../studio/body';
import { figure, type Kit } from '../studio/figure';
import type { Light, Shot, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import { FACE_DOWN, holding } from './bodies';
import { blueHour, dusk, night } from './lights';
import { type Draw, gym, outdoorDraws } from './outdoors';
import { people } from './people';
import { CHALK, CHARCOAL, NAVY, ORANGE, onPitch } from './pitch';
import * as poses from './poses';
import type { Variation } from './variationOf';

export const mat: Thing = {
  parts: [
    {
      shape: 'box(p - vec3(0, 0.006, 0), vec3(1.05, 0.006, 0.36), 0.005)',
      paint: `plain(${vector(NAVY)} * 1.6, 0.1)`,
    },
  ],
};

/**
 * The roller's axis runs along local x at a height of 0.07, and the paint darkens what lies within
 * 0.05 of it as the core. The default quarter turn lays it across a body stretched along x.
 */
const roller = (at: Vector, turn = 1.57): Thing => ({
  at,
  turned: [0, turn, 0],
  bounds: { centre: [0, 0.07, 0], radius: 0.26 },
  parts: [
    {
      shape: 'foamRoller(p)',
      paint: `plain(length(p.yz - vec2(0.07, 0)) < 0.05 ? vec3(0.03) : ${vector(ORANGE)}, 0.2)`,
    },
  ],
});

/**
 * `at` names the spot the ball rests on, so its radius is added: 0.012 becomes a centre at 0.047.
 * The radius stands in the shape rather than in the thing's `size`, which keeps the surface bumps
 * equally fine on a smaller ball.
 */
const smallBall = (at: Vector, color: Vector = ORANGE, size = 0.035): Thing => ({
  at: [at[0], at[1] + size, at[2]],
  parts: [
    {
      shape: `sphere(p, ${float(size)}) + 0.0015 * sin(p.x * 300.0) * sin(p.y * 300.0) * sin(p.z * 300.0)`,
      paint: `plain(${vector(color)}, 0.3)`,
    },
  ],
});

/**
 * Positions are pairs of distance along the body and height. The hips sit near the floor, the
 * hands prop behind, and the raised feet leave room for the roller that `rolling` puts at 0.28,
 * between hips and feet; move them together.
 */
const calfOnRoller: Pose = holding(
  {
    hips: [-0.35, 0.13],
    lean: -24,
    hands: [
      [-0.85, 0.06],
      [-0.85, 0.06],
    ],
    feet: [
      [0.45, 0.2],
      [0.4, 0.2],
    ],
    toes: -40,
  },
  { nod: 18 },
);

const rolling: Draw = (v) => ({
  ...gym(v),
  eye: [v.between(-0.2, 0.3), 0.75, -2.9],
  look: [0, 0.32, 0],
  lens: 1.2,
  things: [
    mat,
    roller([0.28, 0.01, 0]),
    figure(calfOnRoller, people(v)(v.pick([ORANGE, CHALK, NAVY]), { socks: CHALK, boots: CHALK })),
  ],
});

const rollerAlone: Draw = (v) => ({
  ...gym(v),
  eye: [-0.35, 0.42, -0.9],
  look: [0.02, 0.05, 0],
  things: [
    mat,
    roller([0.12, 0.01, 0.05], v.between(0.2, 0.8)),
    smallBall([-0.28, 0.012, -0.1]),
    smallBall([-0.18, 0.012, -0.22], CHALK, 0.028),
  ],
  unit: 0.14,
});

const massageGun: Draw = (v) => ({
  ...gym(v),
  eye: [-0.25, 0.36, -0.7],
  look: [0.02, 0.07, 0],
  things: [
    mat,
    {
      at: [-0.02, 0, 0.02],
      turned: [0, v.between(-0.5, -0.1), 0],
      parts: [
        { shape: 'massageGun(p)', paint: 'plain(vec3(0.62, 0.65, 0.7), 0.5)' },
        { shape: 'massageTip(p)', paint: `plain(${vector(ORANGE)}, 0.4)` },
      ],
    },
    smallBall([0.28, 0.012, -0.02]),
    roller([0.75, 0.01, 0.3], 0.5),
  ],
  unit: 0.12,
});

/** Someone on a table whose back is being worked on. */
const treated: Draw = (v) => {
  // Both figures come from one `dress`, so they share `areWomen` but get their own skin and hair.
  // One rod makes four table legs, because `abs` folds x and z. The explicit `seat: undefined`
  // clears any seat that `holding` supplies, so the helper stands. From z 0.62, turned toward the
  // table, a reach of 0.52 puts the hands at about z 0.1, over the back.
  const dress = people(v);
  return {
    ...gym(v),
    eye: [0.4, 1.35, -3.3],
    look: [0.05, 0.88, 0],
    lens: 1.2,
    things: [
      {
        parts: [
          {
            shape: 'box(p - vec3(0, 0.68, 0), vec3(1.05, 0.05, 0.34), 0.04)',
            paint: `plain(${vector(NAVY)} * 1.4, 0.3)`,
          },
          {
            shape:
              'rod(vec3(abs(p.x), p.y, abs(p.z)), vec3(0.85, 0.66, 0.26), vec3(0.85, 0, 0.26), 0.025, 0.025)',
            paint: 'plain(vec3(0.3), 0.5)',
          },
        ],
      },
      figure(
        {
          seat: 0.85,
          nod: 6,
          rightArm: { forward: 4, out: 12 },
          leftArm: { forward: 4, out: 12 },
          rightLeg: { foot: -60 },
          leftLeg: { foot: -60 },
        },
        dress(v.pick([ORANGE, CHALK]), { boots: CHALK, socks: CHALK }),
        { turned: FACE_DOWN },
      ),
      figure(
        {
          ...holding(
            {
              hips: [0, 0.9],
              lean: 24,
              hands: [
                [0.52, 0.98],
                [0.52, 0.98],
              ],
            },
            { rightLeg: { forward: -4, bend: 4 }, leftLeg: { forward: 10, bend: 12 } },
          ),
          seat: undefined,
        },
        dress(CHARCOAL, { wear: 'tracksuit' }),
        { at: [-0.25, 0, 0.62], turned: [0, 1.57, 0] },
      ),
    ],
  };
};

const WATER = 'translucent(vec3(0.03, 0.2, 0.27) * (0.8 + 0.5 * noise(p.xz * 9.0)), 0.3, 0.2)';
const iceCube = (at: Vector, turned: Vector): Thing => ({
  at,
  turned,
  parts: [{ shape: 'box(p, vec3(0.045), 0.012)', paint: 'translucent(vec3(0.62, 0.76, 0.84), 0.9, 0.7)' }],
});

/**
 * Water surface and cube centres share this height, so the cubes, 0.09 wide, float half sunk.
 */
const LEVEL = 0.5;

const bath = (v: Variation, cubes: number): Thing[] => [
  {
    bounds: { centre: [-0.4, 0.32, 0], end: [0.4, 0.32, 0], radius: 0.6 },
    parts: [
      { shape: 'bathTub(p)', paint: `plain(${vector(CHALK)}, 0.7)` },
      { shape: `bathWater(p, ${float(LEVEL)})`, paint: WATER },
    ],
  },
  ...Array.from({ length: cubes }, (_, index) => {
    // Each cube gets its own slice of a length of 1.2 and a random place inside it, which spreads
    // the ice along the tub: of 12 cubes, index 3 with a draw of 0.5 lands at -0.25.
    const x = -0.6 + (1.2 * (index + v.next())) / cubes;
    return iceCube([x, LEVEL, v.between(-0.24, 0.24)], [v.next(), v.next() * 3, v.next()]);
  }),
];

const inBath: Draw = (v) => ({
  ...gym(v),
  eye: [v.between(-0.2, 0.6), 1.4, -2.6],
  look: [0, 0.55, 0],
  lens: 1.25,
  things: [
    ...bath(v, 12),
    figure(
      holding(
        {
          hips: [0, 0.3],
          lean: -20,
          feet: [
            [0.52, 0.2],
            [0.48, 0.2],
          ],
        },
        {
          nod: 14,
          rightArm: { forward: 22, out: 12, bend: 84, inward: 44 },
          leftArm: { forward: 22, out: 12, bend: 84, inward: 44 },
        },
      ),
      people(v)(CHARCOAL, { wear: 'swimwear', shorts: CHARCOAL }),
      { at: [-0.32, 0, 0] },
    ),
  ],
});

const iceBath: Draw = (v) => ({
  ...gym(v),
  eye: [0.55, 1.4, -1.75],
  look: [0, 0.42, 0],
  things: bath(v, 16),
  unit: 0.3,
});

export const outside = (
  v: Variation,
): Pick<Shot, 'light' | 'backdrop' | 'floor' | 'floorColor' | 'lamps' | 'unit'> => {
  // `eye` and `look` are required by `onPitch` but dropped here, since only the setting is
  // returned and the caller adds its own camera. The floor text names `EYE` instead of holding
  // these numbers, so they don't leak into the shading.
  const { light, backdrop, floor, floorColor, lamps, unit } = onPitch({
    isTraining: true,
    light: v.pick<Light>([dusk, blueHour]),
    eye: [0, 0, 0],
    look: [0, 0, 1],
  });
  return { light, backdrop, floor, floorColor, lamps, unit };
};

/** One or several who stretch, on grass or indoors. */
const stretch =
  (pose: Pose, turn: number, height = 0.85): Draw =>
  (v) => {
    const dress = people(v);
    const place = v.next() > 0.5 ? gym(v) : outside(v);
    return {
      ...place,
      eye: [v.between(-0.5, 0.5), v.between(0.6, 1.1), -3.3],
      look: [0.1, height, 0],
      lens: 1.2,
      things: [
        figure(pose, dress(v.pick([ORANGE, CHALK, NAVY]), { socks: CHALK, boots: v.pick([ORANGE, CHALK]) }), {
          turned: [0, turn + v.between(-0.25, 0.25), 0],
        }),
      ],
    };
  };

const seatedReach: Pose = holding(
  {
    hips: [-0.35, 0.13],
    lean: 52,
    hands: [
      [0.36, 0.22],
      [0.36, 0.22],
    ],
    feet: [
      [0.48, 0.1],
      [0.48, 0.1],
    ],
    toes: -50,
  },
  { nod: 8 },
);

const tightsOn = (v: Variation, more: Kit = {}): Kit =>
  people(v)(v.pick([ORANGE, CHALK]), { wear: 'tights', boots: CHALK, ...more });

/**
 * In the seated draw the bench top is at 0.4 and the hips at 0.52, so bench and pose have to be
 * raised or lowered together. The feet are ahead of the bench's front edge at -0.02.
 */
const compression: Draw[] = [
  (v) => ({
    ...gym(v),
    eye: [-0.5, 0.55, -2.3],
    look: [0.05, 0.55, 0],
    lens: 1.1,
    things: [figure(poses.stroll, tightsOn(v), { turned: [0, -0.6, 0] })],
    unit: 0.35,
  }),
  (v) => ({
    ...gym(v),
    eye: [0.1, 0.85, -2.9],
    look: [0.1, 0.5, 0],
    lens: 1.2,
    things: [
      {
        at: [-0.32, 0, 0],
        parts: [
          {
            shape: 'box(p - vec3(0, 0.2, 0), vec3(0.3, 0.2, 0.62), 0.04)',
            paint: `plain(${vector(NAVY)} * 1.4, 0.2)`,
          },
        ],
      },
      figure(
        holding({
          hips: [-0.25, 0.52],
          lean: -8,
          hands: [
            [0.1, 0.62],
            [0.1, 0.62],
          ],
          feet: [
            [0.5, 0.14],
            [0.42, 0.14],
          ],
          toes: 0,
        }),
        tightsOn(v),
      ),
    ],
  }),
];

/**
 * The head end is at negative x. Frame and mattress overlap between 0.32 and 0.36 so no gap shows,
 * and the mattress top at 0.52 sets the height for anyone lying on it.
 */
const bed = (color: Vector): Thing => ({
  parts: [
    {
      shape: 'box(p - vec3(0, 0.2, 0), vec3(1.08, 0.16, 0.82), 0.03)',
      paint: 'plain(vec3(0.12, 0.06, 0.03), 0.2)',
    },
    {
      shape: 'box(p - vec3(0, 0.42, 0), vec3(1.03, 0.1, 0.78), 0.07)',
      paint: 'plain(vec3(0.5, 0.52, 0.58), 0.05)',
    },
    {
      shape: 'pillow(turnedHead(p - vec3(-0.8, 0.6, 0.02), 0.12), vec3(0.24, 0.1, 0.42))',
      paint: 'plain(vec3(0.66, 0.68, 0.74), 0.05)',
    },
    {
      shape: 'box(p - vec3(-1.12, 0.55, 0), vec3(0.04, 0.55, 0.84), 0.03)',
      paint: 'plain(vec3(0.12, 0.06, 0.03), 0.2)',
    },
    {
      shape: 'blanket(p - vec3(0.22, 0, 0))',
      paint: `plain(${vector(color)} * (0.85 + 0.25 * noise(p.xz * 5.0)), 0.05)`,
    },
  ],
});

/**
 * `isLit` changes only the shade's paint; the shot's `light` stays as it is. Taking `abs` of the
 * shade's outline minus 0.006 leaves a thin shell about 0.012 thick instead of a solid cone.
 */
const nightTable = (x: number, z: number, isLit: boolean): Thing => ({
  at: [x, 0, z],
  parts: [
    {
      shape: 'box(p - vec3(0, 0.27, 0), vec3(0.22, 0.27, 0.2), 0.02)',
      paint: 'plain(vec3(0.13, 0.065, 0.032), 0.2)',
    },
    {
      shape:
        'min(rod(p, vec3(0, 0.56, 0), vec3(0, 0.74, 0), 0.016, 0.012), drum(p - vec3(0, 0.555, 0), 0.07, 0.012, 0.005))',
      paint: 'plain(vec3(0.3), 0.5)',
    },
    {
      shape: 'abs(profile(vec2(length(p.xz), p.y), vec2(0.12, 0.74), vec2(0.07, 0.93))) - 0.006',
      paint: isLit ? 'lamp(vec3(1.5, 0.72, 0.26))' : 'plain(vec3(0.4, 0.36, 0.3), 0.05)',
    },
  ],
});

const moonlight: Light = {
  ...night,
  key: { from: [0.35, 0.75, -0.55], color: [0.62, 0.8, 1.25] },
  back: { from: [-0.75, 0.42, 0.5], color: [1.7, 0.75, 0.3] },
  ambient: [0.045, 0.065, 0.11],
  sun: { from: [0, 0, 1], color: [0.3, 0.13, 0.05] },
  fogReach: 400,
};

/**
 * The spread comes last, so a draw can replace any default. The 1.6 stands in both `backdrop` and
 * `wall`, and a new backdrop has to keep it in step with the wall.
 */
const bedroom = (shot: Partial<Shot> & Pick<Shot, 'eye' | 'look' | 'things'>): Shot => ({
  light: moonlight,
  backdrop: 'bedroom(eye, ray, 1.6, vec4(0.55, 1.5, 0.5, 0.6))',
  floor: 'color = boards(p * 6.0, vec3(0.05, 0.035, 0.03));',
  floorColor: [0.03, 0.025, 0.025],
  wall: 'toFarWall(eye, ray, 1.6)',
  unit: 0.4,
  ...shot,
});

const asleep: Draw = (v) => {
  // Multiplying by 1.5 brightens the blanket, turning a blue of 0.13 into 0.195, and `map` returns
  // a new array, so the shared `NAVY` stays as it was. The cast is needed because `map` gives up
  // the fixed length of three.
  const dress = people(v);
  return bedroom({
    eye: [v.between(-0.2, 0.4), 1.35, -3.0],
    look: [-0.1, 0.88, 0],
    lens: 1.1,
    things: [
      bed(
        v
          .pick([NAVY, [0.12, 0.16, 0.24], [0.35, 0.1, 0.03]] as [Vector, ...Vector[]])
          .map((part) => part * 1.5) as unknown as Vector,
      ),
      nightTable(-1.45, -0.45, false),
      figure({ seat: 0.58, rightArm: { out: 2 }, leftArm: { out: 2 } }, dress(CHALK), {
        at: [-0.14, 0, 0],
        turned: [0, 0, -1.4],
      }),
    ],
  });
};

const madeBed: Draw = (v) =>
  bedroom({
    eye: [0.5, 1.2, -2.8],
    look: [-0.3, 0.85, 0],
    things: [bed([0.14, 0.2, 0.32]), nightTable(-1.42, -0.45, true)],
    backdrop: `bedroom(eye, ray, 1.6, vec4(${float(v.between(0.3, 0.7))}, 1.5, 0.5, 0.6))`,
  });

/**
 * The wider cabinet overlaps the night table, and its top at 0.546 lies just above the table's
 * 0.54, so lamp, clock and the flat slab appear to share one surface. `abs(p.x)` makes two clock
 * feet from one, and `p.xzy` tips the drum upright.
 */
const bedside: Draw = (v) =>
  bedroom({
    eye: [0.3, 0.92, -0.95],
    look: [0.03, 0.7, 0.3],
    things: [
      nightTable(-0.12, 0.35, true),
      {
        at: [0.1, 0, 0.35],
        parts: [
          {
            shape:
              'min(box(p - vec3(0, 0.26, 0.02), vec3(0.44, 0.26, 0.2), 0.01), box(p - vec3(0, 0.53, 0), vec3(0.48, 0.016, 0.24), 0.01))',
            paint: 'plain(vec3(0.13, 0.065, 0.032) * (0.8 + 0.4 * noise(p.xy * vec2(6.0, 40.0))), 0.2)',
          },
        ],
      },
      {
        at: [0.13, 0.63, 0.26],
        turned: [0, v.between(-0.3, 0.3), 0],
        parts: [
          { shape: 'drum(p.xzy, 0.075, 0.025, 0.01)', paint: 'clockFace(p, normal)' },
          {
            shape: 'length(vec2(abs(p.x) - 0.045, p.y + 0.078)) + abs(p.z) - 0.02',
            paint: 'plain(vec3(0.3), 0.5)',
          },
        ],
      },
      {
        at: [0.38, 0.555, 0.2],
        turned: [0, 0.4, 0],
        parts: [{ shape: 'box(p, vec3(0.035, 0.005, 0.075), 0.004)', paint: 'plain(vec3(0.025), 0.7)' }],
      },
    ],
    wall: 'toFarWall(eye, ray, 1.6)',
    backdrop: 'bedroom(eye, ray, 1.6, vec4(0.75, 1.25, 0.45, 0.6))',
    unit: 0.16,
  });

/**
 * Entries listed twice take a larger share of their group when it is gone through or picked from
 * evenly. The fallback keeps `undefined` out of `coldWater` if `lakeDip` is empty, and `satisfies`
 * checks the entries without widening the group names.
 */
export const recoveryDraws = {
  coldWater: [inBath, iceBath, outdoorDraws.lakeDip[0] ?? inBath],
  compression,
  massage: [rolling, rollerAlone, treated, massageGun, rolling],
  sleep: [asleep, madeBed, bedside, asleep, bedside],
  stretching: [
    stretch(poses.lunge, 0.1, 0.75),
    stretch(poses.quadStretch, 0.5),
    stretch(seatedReach, 0, 0.4),
    stretch(poses.sideBend, 1.57),
    stretch(poses.toeTouch, 0.1, 0.6),
  ],
} satisfies Record<string, readonly Draw[]>;
