import { figure } from '../studio/figure';
import type { Light } from '../studio/Shot';
import type { Vector } from '../vector';
import { blueHour, dawn, dusk, mist, night } from './lights';
import type { TeamDraw as Draw } from './matches';
import { people } from './people';
import {
  BOTTLES,
  ball,
  boot,
  bottle,
  CHALK,
  CHARCOAL,
  cone,
  dummy,
  goal,
  hurdle,
  type Leather,
  marker,
  NAVY,
  ORANGE,
  onPitch,
} from './pitch';
import * as poses from './poses';
import type { Variation } from './variationOf';

const trainingLight = (v: Variation) => v.pick<Light>([dusk, dawn, blueHour, mist, night]);

const slalom: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  const color = v.pick<Vector>([ORANGE, CHALK, [0.05, 0.25, 0.6]]);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-1.4, -0.6), v.between(0.6, 1.1), 8],
    look: [0.5, 0.7, 14],
    things: [
      ...[10, 11.7, 13.4, 15.1, 16.8].map((z, index) => cone(0.35 * index - 0.5, z, color)),
      figure(poses.dribble, kit(v.pick([ORANGE, NAVY])), { at: [0.9, 0, 13.2], turned: [0, 0.9, 0] }),
      ball(1.35, 12.5, [1, 2, v.next()]),
    ],
    unit: 0.4,
  });
};

const ladder: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  const rungs = Array.from(
    { length: 9 },
    (_, index) =>
      `fromSegment(p, vec2(-0.25, ${(9.2 + index * 0.5).toFixed(1)}), vec2(0.25, ${(9.2 + index * 0.5).toFixed(1)}))`,
  );
  const paint = `float rungs = max(covered(fromSegment(p, vec2(-0.25, 9.2), vec2(-0.25, 13.2)), 0.025), covered(fromSegment(p, vec2(0.25, 9.2), vec2(0.25, 13.2)), 0.025));
  ${rungs.map((rung) => `rungs = max(rungs, covered(${rung}, 0.05));`).join('\n  ')}
  color = mix(color, vec3(0.9, 0.36, 0.04), rungs);`;
  return onPitch({
    isTraining: true,
    light,
    paint,
    eye: [v.between(-1, -0.3), v.between(0.7, 1.2), 7.6],
    look: [0.25, 0.8, 12],
    things: [
      figure(poses.sprint, kit(v.pick([ORANGE, CHALK])), {
        at: [0, 0, 11.4],
        turned: [0, 1.57 + v.between(-0.2, 0.2), 0],
      }),
      ...[0, 1, 2].map((index) => marker(0.9, 10 + index * 1.3)),
    ],
    unit: 0.4,
  });
};

export const hurdles: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-0.5, 0.5), v.between(0.4, 0.8), 6.2],
    look: [0, 0.75, 11],
    things: [
      ...[0, 1, 2, 3].map((index) =>
        hurdle(-1.5 + index * 1.05, 10.3, 0.3, 1.2, v.pick([ORANGE, ORANGE, CHALK])),
      ),
      figure({ ...poses.sprint, lift: 0.32 }, kit(v.pick([NAVY, CHALK])), { at: [0.1, 0, 10.3] }),
    ],
  });
};

const dummies: Draw = (v) => {
  const light = trainingLight(v);
  const color = v.pick([ORANGE, [0.03, 0.2, 0.5] as Vector, [0.75, 0.5, 0.03] as Vector]);
  const { things, nets } = goal(1);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-1.5, 1.5), v.between(0.35, 0.8), 29.2],
    look: [0, 0.95, 34],
    things: [
      ...things,
      ...[-1, -0.33, 0.33, 1].map((x) => dummy(x, 34, color, v.between(-0.06, 0.06))),
      ball(v.between(-0.4, 0.4), 30.8, [1, 2, v.next()]),
    ],
    nets,
    unit: 0.35,
  });
};

const ballRow: Draw = (v) => {
  const light = trainingLight(v);
  return onPitch({
    isTraining: true,
    light,
    eye: [-0.9, v.between(0.25, 0.4), -1.3],
    look: [0.1, 0.16, 0.3],
    things: [0, 1, 2, 3, 4, 5].map((index) =>
      ball(-0.45 + index * 0.36, -0.35 + index * 0.52, [index, v.between(0, 3), index * 2]),
    ),
    unit: 0.25,
  });
};

export const huddle: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  const bib = v.pick([ORANGE, CHALK, NAVY]);
  return onPitch({
    isTraining: true,
    light,
    eye: [0, v.between(1.0, 1.6), 4.2],
    look: [0, 1.05, 10],
    things: [0, 1, 2, 3, 4].map((index) => {
      const angle = -0.35 + (index * Math.PI * 1.25) / 4 - 0.5;
      const isCoach = index === 4;
      return figure(
        isCoach ? poses.handsOnHips : v.pick([poses.standing, poses.handsOnHips]),
        kit(isCoach ? CHARCOAL : bib, isCoach ? { wear: 'tracksuit' } : {}),
        {
          at: [Math.cos(angle) * 1.9, 0, 10 + Math.sin(angle) * 1.5],
          turned: [0, Math.PI + angle, 0],
        },
      );
    }),
  });
};

export const stretching: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  const pose = v.pick([poses.lunge, poses.quadStretch, poses.sideBend]);
  return onPitch({
    isTraining: true,
    light,
    eye: [-1, v.between(0.7, 1.2), 4.6],
    look: [0.2, 0.85, 9],
    things: [-1.25, 0.25, 1.75].map((x, index) =>
      figure(pose, kit(v.pick([ORANGE, CHALK, NAVY])), {
        at: [x, 0, 9 + index * 0.9],
        turned: [0, pose === poses.lunge ? 0.2 : 0.9, 0],
      }),
    ),
  });
};

const bottles: Draw = (v) => {
  const light = trainingLight(v);
  const colors = Object.keys(BOTTLES) as (keyof typeof BOTTLES)[];
  return onPitch({
    isTraining: true,
    light,
    eye: [33.1, v.between(0.2, 0.32), -1.15],
    look: [34.1, 0.13, 0.1],
    things: [
      ...[0, 1, 2, 3].map((index) =>
        bottle([34.2 + index * 0.03, 0, -0.35 + index * 0.2], colors[(index + Math.floor(v.next() * 3)) % 3]),
      ),
      ball(33.75, 0.42, [1, 2, v.next()]),
    ],
    unit: 0.18,
  });
};

const emptyGoal: Draw = (v) => {
  const light = v.pick<Light>([dawn, mist, dusk]);
  const { things, nets } = goal(1);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-9, 9), v.between(0.9, 1.8), 52.5 - v.between(10, 14)],
    look: [0, 1.35, 52],
    things: [...things, ...[0, 1, 2].map((index) => ball(v.between(-3, 3), 46 + index * 1.2, [index, 1, 2]))],
    nets,
  });
};

export const sprinter: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-0.6, 0.6), v.between(0.35, 0.6), 5.9],
    look: [0.1, 0.95, 10],
    things: [
      figure(poses.sprint, kit(ORANGE), { at: [0, 0, 9.6], turned: [0, v.between(-0.4, 0.9), 0] }),
      ...[-2.4, -1.2, 1.2, 2.4].map((x) => marker(x, 10.4)),
    ],
  });
};

const rondo: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  const bib = v.pick([ORANGE, CHALK]);
  const places: Vector[] = [
    [-2.1, 0, 9.6],
    [-0.7, 0, 11.6],
    [1.5, 0, 11.4],
    [2.3, 0, 9.3],
  ];
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-0.8, 0.8), v.between(0.9, 1.5), 5.4],
    look: [0.1, 0.85, 10],
    things: [
      ...places.map((at, index) =>
        figure(index === 1 ? poses.shoot : v.pick([poses.standing, poses.jog]), kit(bib), {
          at,
          turned: [0, Math.atan2(at[2] - 10, 0.1 - at[0]), 0],
        }),
      ),
      figure(poses.run, kit(NAVY), { at: [0.2, 0, 9.9], turned: [0, 1.9, 0] }),
      ball(-0.45, 10.9, [1, 2, v.next()]),
    ],
  });
};

const juggling: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-0.5, 0.5), v.between(0.5, 0.9), 7],
    look: [0.3, 0.95, 10],
    things: [
      figure(poses.juggle, kit(v.pick([ORANGE, CHALK, NAVY])), {
        at: [0, 0, 10],
        turned: [0, v.between(-0.4, 0.4), 0],
      }),
      ball(0.62, 9.9, [1, 2, v.next()], v.between(0.75, 1.15)),
      ...[0, 1, 2].map((index) => ball(-1.8 - index * 0.3, 10.8 + (index % 2) * 0.35, [index, 1, 2])),
    ],
  });
};

const keeperDrill: Draw = (v, isWoman) => {
  const light = trainingLight(v);
  const kit = people(v, isWoman);
  const { things, nets } = goal(1);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-1.6, 1.6), v.between(0.5, 1), 47],
    look: [0, 1.05, 52],
    lens: 0.85,
    things: [
      ...things,
      figure(poses.keeper, kit([0.1, 0.45, 0.22], { wear: 'tracksuit' }), {
        at: [v.between(-0.8, 0.8), 0, 51.4],
        turned: [0, 1.57, 0],
      }),
      ...[0, 1, 2, 3].map((index) => ball(-1.2 + index * 0.75, 49.3, [index, 1, 2])),
    ],
    nets,
  });
};

const bootsReady: Draw = (v) => {
  const light = trainingLight(v);
  const color = v.pick<Leather>(['orange', 'white', 'black', 'blue']);
  return onPitch({
    isTraining: true,
    light,
    eye: [v.between(-0.3, 0.1), v.between(0.26, 0.4), 8.95],
    look: [0, 0.12, 10],
    things: [
      boot([-0.1, 0, 9.98], [0, -0.5, 0], color),
      boot([-0.02, 0, 10.16], [0, -0.75, 0], color),
      bottle([0.3, 0, 10.12], v.pick(['orange', 'white'])),
      marker(-0.48, 10.25),
    ],
    unit: 0.16,
  });
};

export const trainingDraws: readonly Draw[] = [
  slalom,
  sprinter,
  dummies,
  juggling,
  ladder,
  emptyGoal,
  ballRow,
  rondo,
  hurdles,
  bootsReady,
  huddle,
  keeperDrill,
  stretching,
  bottles,
];

/** The women's pictures need no more than these, because there are only four of them. */
export const womensTrainingDraws: readonly Draw[] = [sprinter, rondo, slalom, stretching];
