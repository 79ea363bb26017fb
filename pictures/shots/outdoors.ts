/*
 * Builds the shots for sport and movement on streets, trails and tracks, on water, in a pool and
 * in a gym. Each draw takes a Variation, chooses light, clothes and pose from it and returns a
 * complete Shot. Base settings come from outdoors, onLake, inPool or gym, with onPitch for the
 * drills, and the draw's own fields replace them. A body and its equipment are separate things, so
 * they fit only while they are given the same turn and matching coordinates. outdoorDraws collects
 * the draws by activity.
 */
import type { Pose } from '../studio/body';
import { figure, type Kit } from '../studio/figure';
import type { Light, Shot, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import { FACE_DOWN, FACE_UP, holding } from './bodies';
import { blueHour, dawn, dusk, mist, night } from './lights';
import { people } from './people';
import { ball, CHALK, CHARCOAL, cone, marker, NAVY, ORANGE, onPitch } from './pitch';
import * as poses from './poses';
import type { Variation } from './variationOf';

export type Draw = (v: Variation) => Shot;

/**
 * Each entry is a tuple in the order floor, backdrop, floor colour, which outdoors unpacks by
 * position. The floor is a bare expression because outdoors wraps it in an assignment and a fade.
 */
const GROUNDS = {
  street: ['street(p, vec3(0.05, 0.058, 0.072))', 'town(eye, ray, 0.15)', [0.04, 0.045, 0.055]],
  trail: ['trail(p, vec3(0.13, 0.085, 0.05))', 'trees(eye, ray, 0.14)', [0.07, 0.06, 0.035]],
  country: ['street(p, vec3(0.05, 0.058, 0.07))', 'trees(eye, ray, 0.11)', [0.04, 0.045, 0.05]],
  track: ['track(p, vec3(0.24, 0.062, 0.032))', 'stands(eye, ray)', [0.14, 0.04, 0.02]],
} as const;

type Outside = Partial<Shot> & Pick<Shot, 'eye' | 'look' | 'things'> & { ground: keyof typeof GROUNDS };

/**
 * Takes ground out so that it does not reach the Shot, and adds wall and lamps for the track only.
 * The floor darkens away from the eye: its factor is 0.55 + 0.7 = 1.25 at the eye, about 0.81 at a
 * distance of 22.4, where the square reaches 500, and tends to 0.55 beyond. A shot that passes its
 * own floor loses this fade.
 */
export const outdoors = ({ ground, ...shot }: Outside): Shot => {
  const [floor, backdrop, floorColor] = GROUNDS[ground];
  return {
    light: dusk,
    backdrop,
    wall: ground === 'track' ? 'toStands(eye, ray)' : undefined,
    floor: `color = ${floor} * (0.55 + 0.7 * exp(-dot(p - EYE.xz, p - EYE.xz) / 500.0));`,
    floorColor,
    crowd: 0.5,
    lamps: ground === 'track' ? [-0.42, 0.42].map((bearing) => ({ bearing, height: 0.36 })) : [],
    unit: 0.6,
    ...shot,
  };
};

/**
 * dusk is listed twice to give it two of the five places.
 */
const outdoorLight = (v: Variation) => v.pick<Light>([dusk, dusk, dawn, blueHour, mist]);

const shirts: [Vector, ...Vector[]] = [ORANGE, CHALK, NAVY, ORANGE, [0.04, 0.2, 0.24]];
/**
 * people(v) runs once per scene, while the returned function draws shirt and boots anew for each
 * figure. more is spread last, so a caller can replace socks or boots.
 */
const sporty = (v: Variation) => {
  const dress = people(v);
  return (more: Kit = {}) => dress(v.pick(shirts), { socks: CHALK, boots: v.pick([ORANGE, CHALK]), ...more });
};

/** Someone who moves towards, past or away from the eye. */
const onTheMove =
  (moves: readonly Pose[], grounds: readonly (keyof typeof GROUNDS)[]): Draw =>
  (v) => {
    // Scales the number to an index: with four grounds, 0.6 gives floor(2.4) = 2, the third. The
    // fallback covers an empty list and an index the type checker cannot prove valid.
    const ground = grounds[Math.floor(v.next() * grounds.length)] ?? 'trail';
    const light = ground === 'track' ? v.pick<Light>([night, dusk, blueHour]) : outdoorLight(v);
    const dress = sporty(v);
    // A function rather than a value, so that the second of a pair draws a pose of its own.
    const move = () => moves[Math.floor(v.next() * moves.length)] ?? poses.run;
    const way = v.pick([-1.2, -0.35, 0.35, 1.1, -1.57]);
    const isPair = v.next() > 0.55;
    // On the trail x is fixed and takes no number from v. Eye, look and figures are all placed
    // relative to x, so the framing holds wherever the runner is.
    const x = ground === 'trail' ? 0.4 : v.between(-0.5, 0.5);
    return outdoors({
      ground,
      light,
      eye: [x + v.between(-0.7, 0.7), v.between(0.45, 1.3), -3.5],
      look: [x + (isPair ? 0.25 : 0), 0.98, 0],
      lens: 1.15,
      things: [
        figure(move(), dress(), { at: [x, 0, 0], turned: [0, way, 0] }),
        ...(isPair ? [figure(move(), dress(), { at: [x + 0.85, 0, 0.6], turned: [0, way + 0.06, 0] })] : []),
      ],
    });
  };

/**
 * Forward is +x, with hubs at x -0.43 and 0.57; the bounds are centred midway, at 0.07. The cranks
 * need the same angle that rider gets, or the feet leave the pedals.
 */
const bike = (at: Vector, color: Vector, angle: number, turned?: Vector): Thing => ({
  at,
  turned,
  bounds: { centre: [0.07, 0.48, 0], radius: 1.05 },
  parts: [
    {
      shape: 'min(bikeWheel(p - vec3(-0.43, 0.34, 0), 0.1), bikeWheel(p - vec3(0.57, 0.34, 0), 0.3))',
      paint: 'plain(vec3(0.035), 0.3)',
    },
    { shape: 'bikeFrame(p)', paint: `plain(${vector(color)}, 0.7)` },
    { shape: `min(bikeGrips(p), cranks(p, ${float(angle)}))`, paint: 'plain(vec3(0.04), 0.4)' },
  ],
});

const rider = (angle: number, lean = 42): Pose => {
  // Puts a foot on a circle of radius 0.17 around (-0.09, 0.39). A turn of 0 gives the lowest
  // point, (-0.09, 0.22), and a quarter turn the foremost, (0.08, 0.39). The other foot gets half
  // a turn more and so sits opposite.
  const pedal = (turn: number) =>
    [Math.sin(turn) * 0.17 - 0.09, 0.28 - Math.cos(turn) * 0.17 + 0.11] as const;
  return holding(
    {
      hips: [-0.17, 1.03],
      lean,
      hands: [
        [0.58, 0.99],
        [0.58, 0.99],
      ],
      feet: [pedal(angle), pedal(angle + Math.PI)],
    },
    { nod: -18 },
  );
};

const cycling: Draw = (v) => {
  // angle and turned are drawn once and go to both bike and rider, which keeps feet and hands on
  // the machine.
  const angle = v.between(0.2, 2.6);
  const turned: Vector = [0, v.pick([-0.5, -1.25, 0.3, 0.7, 1.2]), 0];
  const dress = sporty(v);
  const ground = v.pick(['country', 'trail', 'country', 'street'] as const);
  return outdoors({
    ground,
    light: outdoorLight(v),
    eye: [v.between(-0.4, 0.4), v.between(0.5, 1.1), -3.3],
    look: [0.05, 0.88, 0],
    lens: 1.2,
    things: [
      bike([0, 0, 0], v.pick([ORANGE, CHALK, [0.03, 0.12, 0.35]]), angle, turned),
      figure(rider(angle), dress({ helmet: v.pick([CHALK, ORANGE, CHARCOAL]) }), { turned }),
    ],
  });
};

const road: Draw = (v) =>
  outdoors({
    ground: v.pick(['country', 'trail'] as const),
    light: outdoorLight(v),
    eye: [0.3, 0.75, -2.6],
    look: [0.25, 0.62, 0],
    things: [bike([0.2, 0, 0], v.pick([ORANGE, CHALK]), 1.2, [0.08, 0.35, 0])],
    unit: 0.4,
  });

/** A street or a trail without anybody, and the shoes that wait for it. */
const shoesReady: Draw = (v) => {
  // Places a whole walking figure; the eye at 0.24 and the look at 0.2 aim the picture at its
  // feet.
  const dress = sporty(v);
  return outdoors({
    ground: v.pick(['street', 'trail', 'track'] as const),
    light: outdoorLight(v),
    eye: [-0.25, 0.24, -1.35],
    look: [0.06, 0.2, 0],
    lens: 1.6,
    things: [figure(poses.walk, dress(), { at: [0.1, 0, 0.1], turned: [0, -0.7, 0] })],
    unit: 0.2,
  });
};

const sprintStart: Draw = (v) => {
  const dress = sporty(v);
  // Both sprinters share this pose, while dress is called for each, so their clothes are drawn
  // separately. Toes and hands stay close to the ground, with the hips high at 0.82.
  const crouched = holding(
    {
      hips: [0, 0.82],
      lean: 82,
      hands: [
        [0.52, 0.1],
        [0.52, 0.1],
      ],
      feet: [
        [0.12, 0.14],
        [-0.42, 0.16],
      ],
      toes: 40,
    },
    { nod: -10 },
  );
  return outdoors({
    ground: 'track',
    light: v.pick<Light>([night, dusk]),
    eye: [1.7, 0.5, -2.7],
    look: [0, 0.55, 0.25],
    things: [0, 1.22].map((x) => figure(crouched, dress(), { at: [x, 0, -0.2], turned: [0, -1.57, 0] })),
  });
};

/** From the hand over its row-lock to the water, on the left (1) or right (-1) side of a boat. */
const oar = ([x, y]: readonly [number, number], blade: number, side: 1 | -1): Thing['parts'] => {
  // side only flips z, so both oars come from the same numbers. The hand stays near the middle at
  // 0.08, the lock sits at 0.75 and the blade's centre reaches 2.1.
  const [hand, lock, end]: readonly [Vector, Vector, Vector] = [
    [x, y, side * 0.08],
    [0.3, 0.4, side * 0.75],
    [blade, 0.1, side * 2.1],
  ];
  // The shaft is two rods that meet at the lock with equal radius, so it stays joined for any hand
  // and blade position. The blade is centred at 0.1 with a half height of 0.11 and just dips below
  // the water at 0.
  return [
    {
      shape: `min(rod(p, ${vector(hand)}, ${vector(lock)}, 0.02, 0.022), rod(p, ${vector(lock)}, ${vector(end)}, 0.022, 0.018))`,
      paint: 'plain(vec3(0.7), 0.5)',
    },
    {
      shape: `ellipsoid(p - ${vector(end)}, vec3(0.03, 0.11, 0.26))`,
      paint: `plain(${vector(ORANGE)}, 0.5)`,
    },
    {
      shape: `rod(p, vec3(0.3, 0.16, ${float(side * 0.2)}), ${vector(lock)}, 0.014, 0.014)`,
      paint: 'plain(vec3(0.3), 0.5)',
    },
  ];
};

const LAKE = 'color = vec3(0.006, 0.014, 0.024);';
/**
 * The lake's own colour is one near-black value, so reflection and ripples have to give the
 * surface its look.
 */
const onLake = (shot: Partial<Shot> & Pick<Shot, 'eye' | 'look' | 'things'>): Shot => ({
  light: dusk,
  backdrop: 'trees(eye, ray, 0.1)',
  floor: LAKE,
  mirror: 1.3,
  waves: 'ripples(p * vec2(1.2, 3.0), 0.035)',
  bounces: 2,
  unit: 0.6,
  ...shot,
});

/** Seen over the stern, which a rower faces, so that both oars show. */
const rower: Draw = (v) => {
  // Chooses between two ends of the stroke. Hands, lean, feet and blade must switch together: with
  // the hands forward at 0.62 the blade is behind at -0.5, and with them back at 0.32 it is ahead
  // at 0.85.
  const isCaught = v.next() > 0.5;
  const hands = isCaught ? ([0.62, 0.5] as const) : ([0.32, 0.55] as const);
  const pose = holding({
    hips: [0, 0.26],
    lean: isCaught ? 24 : -14,
    hands: [hands, hands],
    feet: [
      [isCaught ? 0.5 : 0.7, 0.2],
      [isCaught ? 0.5 : 0.7, 0.2],
    ],
  });
  // Lies between 1.07 and 1.32, a little short of a quarter turn. Hull, rower and oars all use
  // this value, as one turned alone would leave the boat.
  const turned: Vector = [0, 1.57 + v.between(-0.5, -0.25), 0];
  return onLake({
    light: v.pick<Light>([dusk, dawn]),
    eye: [0, 1.25, -4.4],
    look: [0, 0.42, 0],
    lens: 1.15,
    things: [
      {
        turned,
        bounds: { centre: [0, 0, 0], radius: 3.9 },
        parts: [{ shape: 'hull(p, 3.6, 0.3)', paint: 'plain(vec3(0.75), 0.6)' }],
      },
      figure(pose, people(v)(ORANGE), { turned }),
      { turned, parts: ([1, -1] as const).flatMap((side) => oar(hands, isCaught ? -0.5 : 0.85, side)) },
    ],
  });
};

const ergometer: Draw = (v) => {
  // Fits the machine below by its numbers: the hands at (0.1, 0.78) meet the handle at (0.12,
  // 0.8), and the hips at x -0.25 sit over the seat at -0.27. Move either side and the other has
  // to follow.
  const pose = holding({
    hips: [-0.25, 0.48],
    lean: -16,
    hands: [
      [0.1, 0.78],
      [0.1, 0.78],
    ],
    feet: [
      [0.52, 0.34],
      [0.52, 0.34],
    ],
  });
  // gym is a const declared further down; that works because it is read when the draw runs, after
  // the module has loaded. It supplies no eye, look or things, so those must be added here.
  return {
    ...gym(v),
    eye: [-0.3, 0.85, -3.1],
    look: [0.15, 0.68, 0],
    lens: 1.15,
    things: [
      {
        parts: [
          {
            shape:
              'min(box(p - vec3(0, 0.3, 0), vec3(1.15, 0.03, 0.035), 0.01), min(rod(p, vec3(-1.1, 0.3, -0.2), vec3(-1.1, 0.02, -0.2), 0.02, 0.02), rod(p, vec3(-1.1, 0.3, 0.2), vec3(-1.1, 0.02, 0.2), 0.02, 0.02)))',
            paint: 'plain(vec3(0.3, 0.32, 0.35), 0.6)',
          },
          {
            shape:
              'min(drum((p - vec3(1.05, 0.48, 0)).xzy, 0.28, 0.09, 0.03), box(p - vec3(1.0, 0.14, 0), vec3(0.06, 0.14, 0.24), 0.02))',
            paint: 'plain(vec3(0.04, 0.045, 0.055), 0.5)',
          },
          {
            shape: 'abs(length((p - vec3(1.05, 0.48, -0.09)).xy) - 0.2) + abs(p.z + 0.09) - 0.012',
            paint: `plain(${vector(ORANGE)}, 0.4)`,
          },
          {
            shape:
              'min(rod(p, vec3(0.12, 0.8, -0.22), vec3(0.12, 0.8, 0.22), 0.015, 0.015), rod(p, vec3(0.12, 0.8, 0), vec3(0.95, 0.62, 0), 0.006, 0.006))',
            paint: 'plain(vec3(0.05), 0.3)',
          },
          {
            shape: 'box(p - vec3(-0.27, 0.36, 0), vec3(0.14, 0.03, 0.13), 0.02)',
            paint: 'plain(vec3(0.03), 0.2)',
          },
        ],
      },
      figure(pose, people(v)(v.pick([ORANGE, CHALK]), { boots: CHALK })),
    ],
  };
};

/** A dark gym with windows to the evening. */
export const gym = (
  v: Variation,
): Pick<Shot, 'light' | 'backdrop' | 'wall' | 'floor' | 'mirror' | 'unit' | 'floorColor'> => ({
  light: {
    ...v.pick<Light>([dusk, blueHour]),
    sunShadow: 0,
    fogReach: 200,
    key: { from: [-0.4, 1, -0.45], color: [1.35, 1.4, 1.5] },
  },
  backdrop: 'hall(eye, ray, 5.0, vec3(0.035, 0.043, 0.058))',
  wall: 'toFarWall(eye, ray, 5.0)',
  floor: 'color = vec3(0.032, 0.038, 0.048) * (0.8 + 0.4 * clouds(p * 1.5));',
  floorColor: [0.03, 0.035, 0.045],
  mirror: 0.6,
  unit: 0.6,
});

const indoorBike: Draw = (v) => {
  const angle = v.between(0.3, 2.4);
  const turned: Vector = [0, v.pick([-0.35, 0.3]), 0];
  // The stand lifts the bike by 0.05, so the seat goes from the rider's 1.03 to 1.08 and the
  // stand's drums sit at hub height, 0.34 + 0.05 = 0.39. abs(p.z) mirrors the stand to both sides.
  return {
    ...gym(v),
    eye: [v.between(-0.3, 0.3), 0.95, -3.2],
    look: [0.05, 0.86, 0],
    lens: 1.2,
    things: [
      bike([0, 0.05, 0], v.pick([ORANGE, CHALK]), angle, turned),
      {
        turned,
        parts: [
          {
            shape:
              'min(rod(vec3(p.xy, abs(p.z)), vec3(-0.43, 0.38, 0.08), vec3(-0.5, 0.02, 0.3), 0.025, 0.025), drum((p - vec3(-0.43, 0.39, 0.11)).xzy, 0.13, 0.05, 0.02))',
            paint: 'plain(vec3(0.05, 0.055, 0.065), 0.5)',
          },
        ],
      },
      figure(
        { ...rider(angle, 36), seat: 1.08 },
        people(v)(v.pick([ORANGE, CHALK, NAVY]), { boots: CHALK }),
        { turned },
      ),
    ],
  };
};

const POOL = 'color = poolWater(p);';
const inPool = (
  v: Variation,
  shot: Partial<Shot> & Pick<Shot, 'eye' | 'look' | 'things'> & { splash?: string },
): Shot => {
  // splash is taken out because it is shader code for the floor, not a field of Shot. It runs
  // after POOL and can therefore build on the colour set there.
  const { splash = '', ...rest } = shot;
  // One flag decides backdrop, wall and lamps together. The hall's 14.0 appears in both backdrop
  // and wall and has to stay the same in both.
  const isOutdoors = v.next() > 0.55;
  return {
    light: { ...v.pick<Light>([dusk, blueHour, night]), sunShadow: 0, fogReach: 200 },
    backdrop: isOutdoors ? 'trees(eye, ray, 0.1)' : 'hall(eye, ray, 14.0, vec3(0.03, 0.05, 0.065))',
    wall: isOutdoors ? undefined : 'toFarWall(eye, ray, 14.0)',
    lamps: isOutdoors ? [{ bearing: 0.3, height: 0.3, width: 0.025 }] : [],
    floor: `${POOL} ${splash}`,
    floorColor: [0.02, 0.1, 0.13],
    mirror: 0.9,
    waves: 'ripples(p * 2.0, 0.03)',
    bounces: 2,
    unit: 0.5,
    ...rest,
  };
};

/**
 * The ropes lie at z -1.25 and 3.75. Their paint repeats every 0.96 along x, chalk in the first
 * half and orange in the second: x 0.6 gives 0.625, so orange. Pool scenes share this array, so it
 * must not be modified.
 */
const ropes: Thing[] = [-2.5, 2.5].map((z) => ({
  at: [0, 0.01, z + 1.25],
  parts: [
    {
      shape: 'laneRope(p)',
      paint: `plain(mix(${vector(CHALK)}, ${vector(ORANGE)}, step(0.5, fract(p.x / 0.96))), 0.4)`,
    },
  ],
}));

const crawl: Pose = {
  seat: -0.085,
  nod: -4,
  twist: 24,
  rightArm: { forward: -128, bend: -52, out: 14 },
  leftArm: { forward: 176, bend: 4, out: 2 },
  rightLeg: { forward: 6, bend: 8, foot: -50 },
  leftLeg: { forward: -8, bend: 14, foot: -50 },
};
/**
 * Seat and legs come from crawl, so editing them there changes this stroke too. Equal arms and no
 * twist make it symmetrical.
 */
const butterfly: Pose = {
  ...crawl,
  twist: 0,
  nod: -34,
  rightArm: { forward: -150, bend: -14, out: 52 },
  leftArm: { forward: -150, bend: -14, out: 52 },
};
const backstroke: Pose = {
  seat: -0.02,
  rightArm: { forward: 92, bend: 4, out: 4 },
  leftArm: { forward: 4, bend: 4, out: 4 },
  rightLeg: { forward: 5, bend: 5, foot: -50 },
  leftLeg: { forward: 16, bend: 18, foot: -50 },
};

const swimmer: Draw = (v) => {
  const stroke = v.pick([crawl, crawl, butterfly, backstroke]);
  // Compares object identity, so the list above must hold backstroke itself, not a copy.
  const isOnBack = stroke === backstroke;
  const cap = v.pick([ORANGE, CHALK, [0.03, 0.12, 0.35]] as [Vector, ...Vector[]]);
  // The x side on which the head lies, reversed for a swimmer on the back. It steers the view and
  // the foam: 0.7 puts the larger patch at -0.945, by the feet, and the smaller at 0.77, ahead of
  // the head.
  const head = isOnBack ? -0.7 : 0.7;
  return inPool(v, {
    eye: [v.between(-0.6, 1.1), v.between(0.45, 0.9), -1.95],
    look: [head * 0.5, 0.12, 0.2],
    lens: 1.1,
    splash: `color = foam(color, p, vec2(${float(-head * 1.35)}, 0), vec2(0.75, 0.4)); color = foam(color, p, vec2(${float(head * 1.1)}, -0.2), vec2(0.5, 0.28));`,
    things: [
      ...ropes,
      figure(
        stroke,
        people(v)(CHARCOAL, { wear: 'swimwear', hair: cap, hairStyle: 'cap', shorts: CHARCOAL }),
        { turned: isOnBack ? FACE_UP : FACE_DOWN },
      ),
    ],
  });
};

const emptyPool: Draw = (v) =>
  inPool(v, {
    eye: [-4.2, v.between(0.7, 1.4), v.between(-0.4, 0.4)],
    look: [2, 0.1, v.between(-0.6, 0.6)],
    things: ropes,
  });

/**
 * The slab covers z from -2.1 to -0.6 and the figure sits on it at -0.78, turned away from the
 * eye. Feet 0.46 ahead come to about -0.32, past the edge, and their negative heights put them
 * under water.
 */
const poolEdge: Draw = (v) =>
  inPool(v, {
    eye: [0.3, 0.85, -2.2],
    look: [0, 0.5, 0.3],
    things: [
      ...ropes,
      {
        parts: [
          {
            shape: 'box(p - vec3(0, 0.03, -1.35), vec3(6, 0.12, 0.75), 0.03)',
            paint:
              'plain(vec3(0.2, 0.22, 0.25) * (0.75 + 0.25 * step(0.03, abs(fract(p.x * 2.0) - 0.5))), 0.4)',
          },
        ],
      },
      figure(
        holding(
          {
            hips: [0, 0.24],
            lean: 4,
            hands: [
              [-0.18, 0.2],
              [-0.18, 0.2],
            ],
            feet: [
              [0.46, -0.2],
              [0.42, -0.22],
            ],
          },
          { nod: 4 },
        ),
        people(v)(CHARCOAL, { wear: 'swimwear', shorts: CHARCOAL, hairStyle: 'cap', hair: ORANGE }),
        { at: [0, 0, -0.78], turned: [0, -1.57 + v.between(-0.35, 0.35), 0] },
      ),
    ],
  });

/**
 * seat -0.05 puts the hips just below the water surface at 0, so the upper body stands out of it.
 */
const lakeDip: Draw = (v) =>
  onLake({
    light: v.pick<Light>([dawn, dusk]),
    eye: [0.4, 0.9, -2.9],
    look: [0, 0.5, 0],
    things: [
      figure(
        {
          ...poses.standing,
          seat: -0.05,
          rightArm: { out: 30, forward: 8, bend: 20 },
          leftArm: { out: 30, forward: 8, bend: 20 },
        },
        people(v)(CHARCOAL, { wear: 'swimwear', shorts: CHARCOAL }),
        { turned: [0, -1.57 + v.between(-0.4, 0.4), 0] },
      ),
    ],
  });

/**
 * backdrop and floor follow the spread and so replace those of the track, while its other settings
 * stay. The balls have radius 0.034 and the same height, so they touch the ground.
 */
const tennis: Draw = (v) => ({
  ...outdoors({
    ground: 'track',
    eye: [-0.15, 0.4, -0.85],
    look: [0.0, 0.05, 0.05],
    things: [
      {
        at: [0.08, 0.04, 0.1],
        turned: [0.1, -0.5, 0],
        parts: [
          { shape: 'racket(p)', paint: `plain(${vector(ORANGE)}, 0.6)` },
          { shape: 'racketStrings(p)', paint: 'plain(vec3(0.8), 0.3)' },
        ],
      },
      {
        at: [-0.18, 0.034, -0.2],
        parts: [{ shape: 'sphere(p, 0.034)', paint: 'translucent(vec3(0.55, 0.72, 0.05), 0.02, 0.3)' }],
      },
      {
        at: [0.32, 0.034, -0.12],
        parts: [{ shape: 'sphere(p, 0.034)', paint: 'translucent(vec3(0.55, 0.72, 0.05), 0.02, 0.3)' }],
      },
    ],
    light: v.pick<Light>([dusk, blueHour]),
    unit: 0.16,
  }),
  backdrop: 'trees(eye, ray, 0.1)',
  floor:
    'color = vec3(0.2, 0.075, 0.035) * (0.85 + 0.3 * clouds(p * 3.0)); color = mix(color, CHALK, covered(fromSegment(p, vec2(-5, 0.75), vec2(5, 0.95)), 0.05));',
});

/**
 * The ball is modelled with radius 1 and shrunk by size 0.12, so the seams in its paint are
 * measured in that unit sphere. The hoop's paint separates orange from grey by position alone.
 */
const basketball: Draw = (v) => ({
  ...outdoors({
    ground: 'street',
    eye: [-1.1, 0.75, -4.6],
    look: [-0.1, 2.15, 0],
    lens: 0.95,
    light: v.pick<Light>([dusk, blueHour]),
    things: [
      {
        at: [0, 0, 0.2],
        parts: [
          {
            shape: 'hoop(p)',
            paint: 'plain(p.y > 3.07 || p.z > 0.25 ? vec3(0.7, 0.72, 0.75) : vec3(0.95, 0.19, 0.015), 0.4)',
          },
          {
            shape:
              'min(rod(p, vec3(0, 0, 1.2), vec3(0, 3.2, 1.2), 0.07, 0.06), rod(p, vec3(0, 3.2, 1.2), vec3(0, 3.4, 0.3), 0.05, 0.05))',
            paint: 'plain(vec3(0.05), 0.4)',
          },
        ],
      },
      {
        at: [-0.35, 3.35, -0.25],
        turned: [0.4, 0.6, 0.3],
        size: 0.12,
        parts: [
          {
            shape: 'sphere(p, 1.0)',
            paint:
              'plain(mix(vec3(0.02), vec3(0.75, 0.2, 0.03), smoothstep(0.02, 0.045, min(min(abs(p.x), abs(p.y)), abs(length(p.xz - vec2(1.1, 0)) - 0.75)))), 0.2)',
          },
        ],
      },
      figure(
        {
          ...poses.header,
          rightArm: { forward: 165, bend: 10, out: 8 },
          leftArm: { forward: 120, bend: 50, out: 12 },
          lift: 0.3,
        },
        people(v)(ORANGE, { socks: CHALK }),
        { at: [-1.05, 0, -0.6], turned: [0, -0.3, 0] },
      ),
    ],
  }),
  floor:
    'color = vec3(0.035, 0.06, 0.085) * (0.85 + 0.3 * clouds(p * 1.3)); color = mix(color, CHALK, covered(fromCircle(p, vec2(0, 0), 3.2), 0.05));',
});

/**
 * The dark hole in the floor text lies at (0.25, 0.9), the x and z of the flag, so the two must
 * move together.
 */
const golf: Draw = (v) => ({
  ...outdoors({
    ground: 'trail',
    light: v.pick<Light>([dusk, dawn]),
    eye: [-0.25, 0.3, -1.35],
    look: [0.12, 0.42, 0],
    things: [
      {
        at: [0.25, -0.05, 0.9],
        parts: [
          { shape: 'rod(p, vec3(0), vec3(0, 1.5, 0), 0.012, 0.01)', paint: 'plain(vec3(0.8), 0.4)' },
          { shape: 'flagCloth(p, 1.0)', paint: `translucent(${vector(ORANGE)}, 0.1, 0.5)` },
        ],
      },
      {
        at: [-0.1, 0.03, -0.45],
        parts: [
          {
            shape: 'sphere(p, 0.03) + 0.001 * sin(p.x * 420.0) * sin(p.y * 420.0)',
            paint: 'plain(vec3(0.85), 0.5)',
          },
        ],
      },
    ],
    unit: 0.1,
  }),
  floor:
    'color = grass(p, vec3(0.05, 0.14, 0.05), 0.4); color = mix(color, vec3(0.005), covered(p - vec2(0.25, 0.9), 0.12));',
});

/**
 * The white lines come from position: the edges beyond 0.735 in z and 1.345 in x, and a thin
 * middle line. The factor step(0.76, p.y) keeps them on the top. The net hangs from 0.92 down to
 * 0.77, just above it.
 */
const tableTennis: Draw = (v) => ({
  ...gym(v),
  eye: [-0.9, 1.25, -1.9],
  look: [0.15, 0.82, 0],
  lens: 1.1,
  things: [
    {
      parts: [
        {
          shape: 'tableTennis(p)',
          paint:
            'plain(mix(vec3(0.015, 0.075, 0.15), vec3(0.75), max(step(0.735, abs(p.z)), max(step(1.345, abs(p.x)), step(abs(p.z), 0.003))) * step(0.76, p.y)), 0.4)',
        },
      ],
    },
    {
      at: [-0.55, 0.78, -0.3],
      turned: [0, 0.6, 0],
      size: 1.25,
      parts: [
        {
          shape: 'bat(p)',
          paint: `plain(length(p.xz) < 0.08 ? ${vector(ORANGE)} : vec3(0.3, 0.15, 0.06), 0.2)`,
        },
      ],
    },
    { at: [-0.28, 0.786, -0.42], parts: [{ shape: 'sphere(p, 0.02)', paint: 'plain(vec3(0.85), 0.4)' }] },
  ],
  nets: [{ corner: [0, 0.92, -0.8], across: [0, 0, 1.6], down: [0, -0.15, 0], mesh: 0.02, thread: 0.003 }],
  unit: 0.25,
});

/**
 * Four pairs of cones at x 0.1 and 1.7 form a lane; the runner and the painted strip use its
 * middle, 0.9.
 */
const drillRun: Draw = (v) => {
  const dress = people(v);
  return onPitch({
    isTraining: true,
    light: outdoorLight(v),
    eye: [v.between(-2.4, -1.4), v.between(1.2, 2), 6.5],
    look: [0.3, 0.7, 11],
    paint:
      'color = mix(color, vec3(1.5, 0.26, 0.01), covered(fromSegment(p, vec2(0.9, 9), vec2(0.9, 16)), 0.09));',
    things: [
      ...[9, 10.8, 12.6, 14.4].flatMap((z) => [cone(0.1, z), cone(1.7, z)]),
      figure(v.pick([poses.sprint, poses.run]), dress(v.pick(shirts)), {
        at: [0.9, 0, 10.4],
        turned: [0, v.pick([1.45, -1.7]), 0],
      }),
    ],
  });
};

/**
 * The markers zigzag: x runs from -1.3 to 2.1 in steps of 0.85, while z alternates between 10.6
 * and 11.7 and the colour changes with it.
 */
const drillBall: Draw = (v) => {
  const dress = people(v);
  return onPitch({
    isTraining: true,
    light: outdoorLight(v),
    eye: [v.between(-1.8, -1), v.between(0.9, 1.5), 7.6],
    look: [0.35, 0.68, 11],
    things: [
      ...[0, 1, 2, 3, 4].map((index) =>
        marker(index * 0.85 - 1.3, 10.6 + (index % 2) * 1.1, index % 2 ? CHALK : ORANGE),
      ),
      figure(poses.dribble, dress(v.pick(shirts)), {
        at: [0.2, 0, 10.9],
        turned: [0, v.between(-0.4, 0.6), 0],
      }),
      ball(0.8, 10.6, [1, 2, v.next()]),
    ],
    unit: 0.4,
  });
};

/**
 * Repeated entries take more places in a list, as swimmer does with three of five. onTheMove is
 * called here once per entry, but it only returns a draw; chance comes in when that draw is called
 * with a Variation.
 */
export const outdoorDraws = {
  running: [onTheMove([poses.run, poses.jog, poses.sprint], ['street', 'trail', 'country', 'trail'])],
  walking: [onTheMove([poses.walk, poses.stroll], ['trail', 'street']), shoesReady],
  sprinting: [onTheMove([poses.sprint], ['track']), sprintStart],
  cyclingOutdoor: [cycling, cycling, road],
  cyclingIndoor: [indoorBike],
  rowing: [rower, ergometer],
  swimming: [swimmer, swimmer, emptyPool, swimmer, poolEdge],
  lakeDip: [lakeDip],
  alternative: [tennis, basketball, golf, tableTennis, rower],
  drillRun: [drillRun],
  drillBall: [drillBall],
} satisfies Record<string, Draw[]>;
