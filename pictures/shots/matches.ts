import type { Pose } from '../studio/body';
import { joint } from '../studio/body';
import { farFigure, figure } from '../studio/figure';
import type { Light, Shot, Thing } from '../studio/Shot';
import type { Vector } from '../vector';
import { blueHour, dawn, dusk, night, rain } from './lights';
import { people } from './people';
import { ball, boot, CHALK, cornerFlag, goal, type Leather, NAVY, ORANGE, onPitch } from './pitch';
import * as poses from './poses';
import type { Variation } from './variationOf';

/** Draws teams of men or of women. */
export type TeamDraw = (v: Variation, isWoman: boolean) => Shot;
type Draw = TeamDraw;

const matchLight = (v: Variation) => v.pick<Light>([night, night, blueHour, dusk, rain]);
const weather = (light: Light): Partial<Shot> =>
  light === rain ? { mirror: 0.75, waves: 'ripples(p * 3.0, 0.012)' } : {};

const onCentreSpot: Draw = (v) => {
  const light = matchLight(v);
  const [x, turn] = [v.between(-0.25, 0.25), v.between(0, 3)];
  return onPitch({
    light,
    ...weather(light),
    eye: [x, v.between(0.22, 0.4), -v.between(1.1, 1.5)],
    look: [x * 0.3, 0.18, 0],
    things: [ball(0, 0, [turn, turn * 2, 0.3]), ...goal(1).things],
    nets: goal(1).nets,
    unit: 0.22,
  });
};

const penalty: Draw = (v) => {
  const light = matchLight(v);
  const aside = v.between(-1.2, 1.2);
  return onPitch({
    light,
    ...weather(light),
    eye: [aside * 0.5, v.between(0.3, 0.6), 41.5 - v.between(1.6, 2.4)],
    look: [aside * 0.25, 0.55, 44],
    things: [ball(0, 41.5, [v.next(), 1, v.next()]), ...goal(1).things],
    nets: goal(1).nets,
    unit: 0.25,
  });
};

const corner: Draw = (v) => {
  const light = matchLight(v);
  const side = v.pick([-1, 1]);
  return onPitch({
    light,
    ...weather(light),
    eye: [side * (34 + v.between(0.7, 1.2)), v.between(0.7, 1.1), 52.5 + v.between(1.1, 1.6)],
    look: [side * 31, 0.85, 48.5],
    things: [
      cornerFlag(side * 34, 52.5, v.between(0, 6), side > 0 ? 2.6 : 0.5),
      ball(side * 33.4, 51.9, [v.next(), 1, 0]),
      ...goal(1).things,
    ],
    nets: goal(1).nets,
    unit: 0.4,
  });
};

const throughNet: Draw = (v, isWoman) => {
  const light = matchLight(v);
  const { things, nets } = goal(1, 52.5, 0.2);
  const kit = people(v, isWoman);
  return onPitch({
    light,
    crowd: 0.3,
    eye: [v.between(-1.5, 1.5), v.between(0.9, 1.4), 52.5 + 2.9],
    look: [v.between(-0.8, 0.8), 1.1, 45],
    lens: 1.15,
    things: [
      ...things,
      figure(v.pick([poses.shoot, poses.windUp]), kit(ORANGE), {
        at: [v.between(-0.9, 0.9), 0, 48.6],
        turned: [0, -1.57 + v.between(-0.3, 0.3), 0],
      }),
      ball(v.between(-1, 1), 51, [1, 0, 0], v.between(0.1, 0.9)),
    ],
    nets,
  });
};

const boots: Draw = (v) => {
  const light = matchLight(v);
  const color = v.pick<Leather>(['orange', 'white', 'black', 'blue']);
  const turn = v.between(-0.5, 0.4);
  return onPitch({
    light,
    eye: [v.between(-0.2, 0.2), v.between(0.22, 0.4), -1.05],
    look: [0, 0.11, 0.05],
    things: [
      boot([-0.12, 0, -0.02], [0, turn, 0], color),
      boot([-0.2, 0, 0.16], [0, turn - 0.18, 0], color),
      ball(0.27, 0.12, [v.next(), 2, v.next()]),
    ],
    unit: 0.16,
  });
};

export const lineUp: Draw = (v, isWoman) => {
  const kit = people(v, isWoman);
  const shirt = v.pick([ORANGE, CHALK, NAVY]);
  const light = v.pick<Light>([night, dusk, blueHour]);
  return onPitch({
    light,
    eye: [v.between(-1.2, 1.2), v.between(1.0, 1.5), -3.1],
    look: [0, 1.2, 0],
    things: [-1.24, -0.62, 0, 0.62, 1.24].map((x) =>
      figure(
        // The players at the two ends of the row have one arm free.
        {
          ...poses.linked,
          ...(x < -1 && { leftArm: poses.standing.leftArm }),
          ...(x > 1 && { rightArm: poses.standing.rightArm }),
        },
        kit(shirt),
        { at: [x, 0, 0], turned: [0, -1.57, 0], size: v.between(0.96, 1.03) },
      ),
    ),
  });
};

const duel: Draw = (v, isWoman) => {
  const light = matchLight(v);
  const kit = people(v, isWoman);
  const z = v.between(6, 20);
  return onPitch({
    light,
    ...weather(light),
    eye: [v.between(-0.5, 0.5), v.between(0.5, 1.0), z - 3.3],
    look: [0.1, 0.95, z],
    things: [
      figure(v.pick([poses.dribble, poses.sprint]), kit(ORANGE), {
        at: [0.2, 0, z],
        turned: [0, v.between(-0.3, 0.5), 0],
      }),
      figure(v.pick([poses.run, poses.sprint]), kit(v.pick([CHALK, NAVY])), {
        at: [-1.0, 0, z + 0.7],
        turned: [0, v.between(-0.2, 0.4), 0],
      }),
      ball(1.15, z - 0.15, [1, 2, v.next()]),
    ],
  });
};

const shot: Draw = (v, isWoman) => {
  const light = matchLight(v);
  const kit = people(v, isWoman);
  const x = v.between(-4, 4);
  const { things, nets } = goal(1);
  return onPitch({
    light,
    ...weather(light),
    eye: [x * 1.1 - 0.7, v.between(0.9, 1.4), 34.5],
    look: [x * 0.75, 1.05, 42],
    things: [
      ...things,
      figure(v.pick([poses.windUp, poses.shoot]), kit(ORANGE), { at: [x, 0, 37.5], turned: [0, -1.35, 0] }),
      figure(poses.keeper, kit([0.1, 0.5, 0.25], { wear: 'tracksuit' }), {
        at: [v.between(-1, 1), 0, 51.6],
        turned: [0, 1.57, 0],
      }),
      ball(x + 0.35, 38.2, [1, 2, v.next()]),
    ],
    nets,
  });
};

export const celebration: Draw = (v, isWoman) => {
  const light = v.pick<Light>([night, dusk, blueHour]);
  const kit = people(v, isWoman);
  const turned: Vector = [0, -1.57 + v.between(-0.25, 0.25), 0];
  const others: Thing[] =
    v.next() > 0.5 ? [figure(poses.run, kit(ORANGE), { at: [-2.1, 0, 2.2], turned: [0, -0.2, 0] })] : [];
  return onPitch({
    light,
    eye: [0.6, 0.6, -3.3],
    look: [0, 1.35, 0],
    lens: 0.9,
    things: [figure(poses.cheer, kit(ORANGE), { at: [v.between(-0.5, 0.5), 0, 0], turned }), ...others],
  });
};

const wall: Draw = (v, isWoman) => {
  const light = matchLight(v);
  const kit = people(v, isWoman);
  const shirt = v.pick([NAVY, CHALK]);
  const guarding: Pose = {
    ...poses.standing,
    rightArm: { forward: 24, bend: 20, inward: 42 },
    leftArm: { forward: 24, bend: 20, inward: 42 },
  };
  const { things, nets } = goal(1);
  return onPitch({
    light,
    ...weather(light),
    eye: [v.between(-0.6, 0.6), v.between(0.35, 0.6), 28.2],
    look: [0, 0.85, 33],
    things: [
      ...things,
      ...[-0.84, -0.28, 0.28, 0.84].map((x) =>
        figure(guarding, kit(shirt), { at: [x, 0, 33], turned: [0, 1.57, 0], size: v.between(0.96, 1.04) }),
      ),
      ball(v.between(-0.35, 0.35), 29.5, [1, 2, v.next()]),
    ],
    nets,
    unit: 0.4,
  });
};

export const tunnel: Draw = (v, isWoman) => {
  const kit = people(v, isWoman);
  const light = v.pick<Light>([night, dusk]);
  const shirt = v.pick([ORANGE, CHALK]);
  const walls: Thing = {
    parts: [
      {
        shape:
          'max(box(p - vec3(0, 1.6, -6), vec3(2.9, 2.1, 6), 0.05), -box(p - vec3(0, 1.3, -6), vec3(1.9, 1.6, 8), 0.05))',
        paint:
          'lamp(vec3(0.02, 0.028, 0.042) * (0.3 + 2.4 * exp(p.z * 0.5)) * (0.8 + 0.2 * step(0.04, abs(fract(p.z) - 0.5))))',
      },
      {
        shape: 'box(vec3(abs(p.x), p.yz) - vec3(1.88, 2.55, -6), vec3(0.02, 0.025, 6), 0.01)',
        paint: 'lamp(vec3(1.3, 0.36, 0.05))',
      },
    ],
  };
  return onPitch({
    light,
    eye: [v.between(-0.5, 0.5), 1.25, -5.4],
    look: [0, 1.15, 0],
    things: [
      walls,
      figure(poses.walk, kit(shirt), { at: [-0.62, 0, -1.9], turned: [0, -1.57, 0] }),
      figure(poses.stroll, kit(shirt), { at: [0.55, 0, -1.1], turned: [0, -1.57, 0] }),
      figure(poses.walk, kit(shirt), { at: [-0.5, 0, 1.4], turned: [0, -1.57, 0] }),
    ],
  });
};

const crowd = (v: Variation, count: number, shirts: readonly Vector[], from: Vector, size: number): Thing[] =>
  Array.from({ length: count }, (_, index) =>
    farFigure(
      v.pick([poses.run, poses.sprint, poses.jog, poses.standing, poses.walk]),
      { shirt: shirts[index % shirts.length] },
      {
        at: [from[0] + v.between(-size, size), 0, from[2] + v.between(-size, size) * 0.8],
        turned: [0, v.between(0, 6.3), 0],
      },
    ),
  );

const fromStand: Draw = (v) => {
  const light = { ...matchLight(v), fogReach: 400 };
  const side = v.pick([-1, 1]);
  const { things, nets } = goal(1);
  return onPitch({
    light,
    eye: [side * v.between(11, 15), v.between(6.5, 8.5), v.between(24, 28)],
    look: [side * 0.5, 0.6, 43],
    lens: v.between(1.15, 1.4),
    things: [...things, ...crowd(v, 7, [ORANGE, CHALK], [0, 0, 41], 7), ball(v.between(-3, 3), 40)],
    nets,
  });
};

const crossbar: Draw = (v) => {
  const light = v.pick<Light>([dusk, night, blueHour, dawn]);
  const { things, nets } = goal(1);
  const side = v.pick([-1, 1]);
  return onPitch({
    light,
    eye: [side * v.between(2.2, 3.2), v.between(0.4, 0.8), 52.5 - v.between(3, 4.5)],
    look: [side * 1.2, 1.75, 53],
    lens: 0.75,
    things: [...things, ball(side * 2.2, 52.5 - 0.8, [1, v.next(), 0])],
    nets,
  });
};

const inNet: Draw = (v) => {
  const light = matchLight(v);
  const { things, nets } = goal(1, 52.5, 0.3);
  const side = v.pick([-1, 1]);
  return onPitch({
    light,
    crowd: 0.15,
    ...weather(light),
    eye: [side * 0.6, 0.5, 52.5 - 1.9],
    look: [side * 1.7, 0.55, 54],
    things: [...things, ball(side * 1.6, 53.3, [v.next() * 3, 1, 0], v.between(0, 0.35))],
    nets,
    unit: 0.3,
  });
};

const kickOff: Draw = (v, isWoman) => {
  const light = matchLight(v);
  const kit = people(v, isWoman);
  return onPitch({
    light,
    ...weather(light),
    eye: [v.between(-0.6, 0.6), v.between(0.4, 0.8), -3],
    look: [0, 0.95, 0],
    things: [
      figure(poses.dribble, kit(ORANGE), { at: [-0.75, 0, 0.1], turned: [0, v.between(-0.2, 0.2), 0] }),
      figure(poses.handsOnHips, kit(ORANGE), { at: [1, 0, 0.7], turned: [0, 2.8, 0] }),
      ball(0, 0, [1, 2, v.next()]),
    ],
    unit: 0.4,
  });
};

const headerDuel: Draw = (v, isWoman) => {
  const light = v.pick<Light>([night, dusk, blueHour]);
  const kit = people(v, isWoman);
  const { things, nets } = goal(1);
  return onPitch({
    light,
    eye: [v.between(-0.8, 0.8), 0.5, 43.3],
    look: [0, 1.45, 46.5],
    lens: 0.9,
    things: [
      ...things,
      figure(poses.header, kit(ORANGE), { at: [-0.45, 0, 46.5], turned: [0, -0.5, 0] }),
      figure({ ...poses.header, lift: 0.25 }, kit(v.pick([CHALK, NAVY])), {
        at: [0.5, 0, 46.8],
        turned: [0, 3.4, 0],
      }),
      ball(0.02, 46.4, [1, 2, v.next()], 2.32),
    ],
    nets,
  });
};

const throwIn: Draw = (v, isWoman) => {
  const light = matchLight(v);
  const kit = people(v, isWoman);
  const turn = v.between(-0.5, 0.2);
  const hands = joint(poses.throwing, 0.19);
  const [ahead, up] = [0, 1].map((axis) =>
    hands.arms.reduce((sum, { hand }) => sum + (hand[axis] ?? 0) / 2, 0),
  ) as [number, number];
  return onPitch({
    light,
    ...weather(light),
    eye: [32.4, v.between(0.6, 1.1), -3.2],
    look: [34, 1.2, 0],
    things: [
      figure(poses.throwing, kit(ORANGE), { at: [34.2, 0, 0], turned: [0, turn, 0] }),
      ball(34.2 + ahead * Math.cos(turn), -ahead * Math.sin(turn), [1, 2, 0], up + hands.feet - 0.06),
    ],
  });
};

/** Over the keeper's shoulder. */
const fromGoal: Draw = (v, isWoman) => {
  const light = matchLight(v);
  const kit = people(v, isWoman);
  return onPitch({
    light,
    ...weather(light),
    eye: [v.between(-0.9, 0.9), 1.35, 54.6],
    look: [0, 0.95, 48],
    lens: 0.9,
    things: [
      ...goal(1).things,
      figure(poses.keeper, kit([0.1, 0.45, 0.22], { wear: 'tracksuit' }), {
        at: [v.between(-0.6, 0.6), 0, 51.9],
        turned: [0, 1.57, 0],
      }),
      figure(poses.windUp, kit(v.pick([ORANGE, CHALK])), { at: [0.9, 0, 44], turned: [0, 1.8, 0] }),
      ball(0.3, 44.4, [1, 2, v.next()]),
    ],
  });
};

/** The whole ground from high up in a corner. */
const emptyGround: Draw = (v) => {
  const light = { ...v.pick<Light>([dusk, blueHour, night]), fogReach: 600 };
  const { things, nets } = goal(1);
  return onPitch({
    light,
    eye: [v.between(30, 38), v.between(11, 15), v.between(-12, 0)],
    look: [4, 2, 30],
    lens: 0.85,
    paint: 'color *= 1.7;',
    things,
    nets,
    lamps: [-0.75, -0.2].map((bearing) => ({ bearing, height: 0.2 })),
  });
};

export const matchDraws: readonly TeamDraw[] = [
  onCentreSpot,
  lineUp,
  penalty,
  duel,
  corner,
  tunnel,
  shot,
  boots,
  headerDuel,
  throughNet,
  wall,
  fromStand,
  celebration,
  crossbar,
  kickOff,
  emptyGround,
  inNet,
  throwIn,
  fromGoal,
];

/** The drawings without a net over the whole picture: a net takes more bytes than a small picture may have. */
export const plainMatchDraws = matchDraws.filter((draw) => draw !== throughNet && draw !== inNet);
