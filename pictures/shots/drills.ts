import type { Pose } from '../studio/body';
import { farFigure } from '../studio/figure';
import type { Light, Net, Shot, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import { blueHour, night } from './lights';
import type { Draw } from './outdoors';
import { people } from './people';
import { ball, CHALK, cone, goal, marker, NAVY, ORANGE, onPitch } from './pitch';
import * as poses from './poses';
import { type Variation, variationOf } from './variationOf';

/** In metres from the drill's middle: to the right, and away from the eye. */
type Place = readonly [x: number, z: number];
type Path = readonly Place[];
type Player = { at: Place; to?: Place; pose?: Pose; isOther?: boolean };

type Pass = readonly [from: Place, to: Place];

type Drill = {
  cones?: readonly Place[];
  players?: readonly Player[];
  balls?: readonly Place[];
  /** The shirts of our team, and of the other one. */
  shirts?: readonly [Vector, Vector];
  runs?: readonly Path[];
  passes?: readonly Pass[];
  smallGoals?: readonly Place[];
  goalAt?: number;
};

const along = ([ax, az]: Place, [bx, bz]: Place, part: number): Place => [
  ax + (bx - ax) * part,
  az + (bz - az) * part,
];
const distance = (a: Place, b: Place) => Math.hypot(b[0] - a[0], b[1] - a[1]);

type Segment = readonly [Place, Place];

/** A smooth path through the corners. */
const smooth = (way: Path): Path =>
  way.slice(0, -1).flatMap((start, index) => {
    const end = way[index + 1] ?? start;
    const [before, after] = [way[index - 1] ?? start, way[index + 2] ?? end];
    return Array.from({ length: index === way.length - 2 ? 7 : 6 }, (_, step) => {
      const part = step / 6;
      const at = (axis: 0 | 1) => {
        const [a, b, c, d] = [before[axis], start[axis], end[axis], after[axis]];
        return b + 0.5 * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
      };
      return [at(0), at(1)] as const;
    });
  });

const segmentsOf = (way: Path): Segment[] => way.slice(1).map((end, index) => [way[index] ?? end, end]);

const arrowheadOf = (way: Path, size: number): Segment[] => {
  const [end, before] = [way.at(-1), way.at(-2)];
  if (!end || !before) return [];
  const angle = Math.atan2(end[1] - before[1], end[0] - before[0]);
  const wing = (turn: number): Segment => [
    end,
    [end[0] - Math.cos(angle + turn) * size, end[1] - Math.sin(angle + turn) * size],
  ];
  return [wing(0.5), wing(-0.5)];
};

const dashes = ([start, end]: Pass, size: number): Segment[] => {
  const count = Math.max(2, Math.round(distance(start, end) / size));
  return Array.from({ length: count }, (_, index) => [
    along(start, end, (index + 0.05) / count),
    along(start, end, (index + 0.62) / count),
  ]);
};

/** GLSL that paints the segments on the floor. */
const paint = (name: string, segments: readonly Segment[], width: number, color: Vector, glow: number) =>
  segments.length === 0
    ? ''
    : `{
    const vec4 ${name}[${segments.length}] = vec4[](${segments.map(([a, b]) => vector([...a, ...b])).join(', ')});
    float paint = 0.0, near = 1e3;
    for (int index = ZERO; index < ${segments.length}; index++) {
      vec2 away = fromSegment(p, ${name}[index].xy, ${name}[index].zw);
      paint = max(paint, covered(away, ${float(width)}));
      near = min(near, dot(away, away));
    }
    color = mix(color, ${vector(color)}, paint) + ${vector(color)} * ${float(glow)} / (1.0 + near * 30.0);
  }`;

const RUN: Vector = [1.9, 0.33, 0.012];
const PASS: Vector = [0.95, 0.98, 1.05];

/** GLSL that paints the players' runs and the passes on the floor. */
export const paintRoutes = (runs: readonly Path[], passes: readonly Pass[] = [], size = 1) => {
  const run = runs.flatMap((way) => {
    const smoothed = smooth(way);
    return [...segmentsOf(smoothed), ...arrowheadOf(smoothed, 0.55 * size)];
  });
  const passed = passes.flatMap((way) => [...dashes(way, 0.7 * size), ...arrowheadOf(way, 0.5 * size)]);
  return `${paint('runs', run, 0.13 * size, RUN, 0.06 * size)}
  ${paint('passes', passed, 0.1 * size, PASS, 0)}`;
};

/** A goal 2 m wide that opens towards the drill's middle. */
const smallGoal = ([x, z]: Place): { things: Thing[]; nets: Net[] } => {
  const behind = Math.sign(z) * 0.8;
  const rods: readonly (readonly [Vector, Vector, number])[] = [
    [[1, 0, 0], [1, 1.1, 0], 0.045],
    [[0, 1.1, 0], [1, 1.1, 0], 0.045],
    [[1, 1.1, 0], [1, 0.02, behind], 0.025],
    [[0, 0.02, behind], [1, 0.02, behind], 0.025],
  ];
  const frame = rods
    .map(
      ([a, b, thick]) =>
        `rod(vec3(abs(p.x), p.yz), ${vector(a)}, ${vector(b)}, ${float(thick)}, ${float(thick)})`,
    )
    .reduce((all, rod) => `min(${all}, ${rod})`);
  return {
    things: [
      {
        at: [x, 0, z],
        bounds: { centre: [0, 0.5, 0], radius: 1.5 },
        parts: [{ shape: frame, paint: 'plain(vec3(0.85), 0.5)' }],
      },
    ],
    nets: [{ corner: [x - 1, 1.1, z], across: [2, 0, 0], down: [0, -1.1, behind], mesh: 0.18, thread: 0.03 }],
  };
};

const drillShot = (v: Variation, drill: Drill, isMirrored: boolean): Shot => {
  const turned = <P extends Place>([x, z]: P): Place => [isMirrored ? -x : x, z];
  const { cones = [], players = [], balls = [], runs = [], passes = [], smallGoals = [], goalAt } = drill;
  const dress = people(v);
  const picked = v.pick([
    [ORANGE, CHALK],
    [ORANGE, NAVY],
    [CHALK, ORANGE],
  ] as const);
  const [mine, others] = drill.shirts ?? picked;
  const light = v.pick<Light>([night, night, blueHour]);
  const goals = [
    ...(goalAt === undefined ? [] : [goal(1, goalAt)]),
    ...smallGoals.map((place) => smallGoal(turned(place))),
  ];
  const coneColor = v.pick<Vector>([ORANGE, CHALK, [0.75, 0.5, 0.03]]);
  const isTall = v.next() > 0.6;
  const player = ({ at, to = [0, 0], pose = poses.standing, isOther }: Player): Thing => {
    const [x, z] = turned(at);
    const [toX, toZ] = turned(to);
    return farFigure(pose, dress(isOther ? others : mine), {
      at: [x, 0, z],
      turned: [0, Math.atan2(-(toZ - z), toX - x), 0],
    });
  };
  const shot = onPitch({
    isTraining: true,
    light,
    eye: [v.between(-3, 3), v.between(7.6, 9.4), -12.5],
    look: [0, 0.2, 0.4],
    lens: 1.7,
    things: [
      ...goals.flatMap(({ things }) => things),
      ...players.map(player),
      ...cones.map(turned).map(([x, z]) => (isTall ? cone(x, z, coneColor) : marker(x, z, coneColor, 2))),
      ...balls.map(turned).map(([x, z]) => ball(x, z, [x, z, 1])),
    ],
    nets: goals.flatMap(({ nets }) => nets),
  });
  return {
    ...shot,
    floor: `color = grass(p.yx, vec3(0.05, 0.135, 0.055), 0.95);
  ${paintRoutes(
    runs.map((way) => way.map(turned)),
    passes.map(([from, to]) => [turned(from), turned(to)]),
  )}
  color *= 0.6 + 0.85 * exp(-dot(p, p) / 110.0);`,
  };
};

const ring = (count: number, radius: number, from = 0): Place[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = from + (index / count) * Math.PI * 2;
    return [Math.cos(angle) * radius * 1.15, Math.sin(angle) * radius];
  });

/** Gives the drill at one of its steps. */
type DrillPlan = (step: number) => Drill;

const at = (places: readonly Place[], index: number): Place =>
  places[((index % places.length) + places.length) % places.length] ?? [0, 0];

const passingSquare: DrillPlan = (step) => {
  const corners: Place[] = [
    [-4, -2.8],
    [4, -2.8],
    [4, 2.8],
    [-4, 2.8],
  ];
  const inside = corners.map((corner) => along(corner, [0, 0], 0.14));
  return {
    cones: corners,
    players: inside.map((place, index) => ({
      at: place,
      to: at(inside, index === step % 4 ? index + 1 : step),
      pose: index === step % 4 ? poses.shoot : poses.standing,
    })),
    balls: [along(at(inside, step), at(inside, step + 1), 0.16)],
    passes: [
      [
        along(at(inside, step), at(inside, step + 1), 0.22),
        along(at(inside, step), at(inside, step + 1), 0.86),
      ],
    ],
    runs: [[along(at(inside, step), [0, 0], 0.25), [0, 0], along(at(inside, step + 2), [0, 0], 0.3)]],
  };
};

/** A slalom, in which the player is one cone further at each step. */
const slalom: DrillPlan = (step) => {
  const cones: Place[] = [-4.5, -2.7, -0.9, 0.9, 2.7].map((x) => [x, 0]);
  const way: Place[] = [
    [-5.7, -0.3],
    ...cones.map(([x], index): Place => [x, index % 2 ? -0.95 : 0.95]),
    [4.2, -0.1],
    [5.3, step % 2 ? 1.5 : -1.3],
  ];
  const [here, next] = [at(way, step % 4), at(way, (step % 4) + 1)];
  return {
    cones,
    players: [
      { at: here, to: next, pose: poses.dribble },
      ...(step % 4 > 0 ? [{ at: [-6.1, 0.9] as Place, pose: poses.standing }] : []),
    ],
    balls: [along(here, next, 0.28)],
    runs: [[along(here, next, 0.4), ...way.slice((step % 4) + 1)]],
  };
};

const rondo: DrillPlan = (step) => {
  const outside = ring(5, 3.3, step * 0.3);
  return {
    cones: ring(8, 4.2),
    players: [
      ...outside.map((place, index) => ({
        at: place,
        to: at(outside, step),
        pose: index === step % 5 ? poses.shoot : poses.standing,
      })),
      { at: [0.8, 0.5], to: at(outside, step), pose: poses.run, isOther: true },
      ...(step % 2
        ? [{ at: [-0.9, -0.4] as Place, to: at(outside, step), pose: poses.jog, isOther: true }]
        : []),
    ],
    balls: [along(at(outside, step), [0, 0], 0.16)],
    passes: [
      [
        along(at(outside, step), at(outside, step + 2), 0.2),
        along(at(outside, step), at(outside, step + 2), 0.86),
      ],
    ],
  };
};

/** Runs to one line after the other, and back from each. */
const shuttles: DrillPlan = (step) => {
  const lines = [-5.5, -2, 1.5, 5];
  const far = lines[1 + (step % 3)] ?? 5;
  const isBack = step > 2;
  const [start, end] = isBack ? [far, -5.5] : [-5.5, far];
  const ahead = isBack ? -1 : 1;
  return {
    cones: lines.flatMap((x) => [-2.6, 0, 2.6].map((z): Place => [x, z])),
    players: [-1.3, 1.3].map((z) => ({
      at: [start + (z > 0 ? 0.7 * ahead : 0), z],
      to: [end * 2, z],
      pose: z > 0 ? poses.sprint : poses.run,
    })),
    runs: [-1.3, 1.3].flatMap((z): Path[] => {
      const out: Path = [
        [start + 1.2 * ahead, z + 0.3],
        [end - 0.2 * ahead, z + 0.3],
      ];
      const home: Path = [
        [end - 0.2 * ahead, z - 0.35],
        [start + ahead, z - 0.35],
      ];
      return isBack ? [out] : [out, home];
    }),
  };
};

const finishing: DrillPlan = (step) => {
  const passer: Place = [
    step % 2 ? -5.2 : 5.2,
    at(
      [
        [-1.5, 0],
        [0, 0],
        [2.4, 0],
      ],
      step,
    )[0],
  ];
  const spot = at(
    [
      [-1, 0.4],
      [1.2, 0.4],
      [-0.2, 1.4],
      [2.1, 1],
      [-2.2, 0.9],
      [0.3, -0.4],
    ],
    step,
  );
  return {
    goalAt: 5,
    cones: [
      [-2.8, -3],
      [0, -3],
      [2.8, -3],
    ],
    players: [
      { at: [0, -3.6], to: spot, pose: poses.sprint },
      { at: passer, to: spot, pose: poses.shoot },
      { at: [0.2, 4.6], to: [0, 0], pose: poses.keeper, isOther: true },
    ],
    balls: [along(passer, spot, 0.12)],
    runs: [
      [
        [0, -2.7],
        [spot[0] * 0.3, -1.2],
        [spot[0], spot[1] - 0.4],
      ],
    ],
    passes: [
      [along(passer, spot, 0.18), along(passer, spot, 0.92)],
      [
        [spot[0], spot[1] + 0.3],
        [spot[0] > 0 ? -2 : 2.2, 4.5],
      ],
    ],
  };
};

const agility: DrillPlan = (step) => {
  const top: Place[] = [
    [-4, 2.5],
    [0, 2.5],
    [4, 2.5],
  ];
  const ways: Place[][] = [
    [
      [0, -2.6],
      [0, 1.9],
    ],
    [
      [-0.3, 1.9],
      [-3.5, 1.9],
    ],
    [
      [-3.5, 3.1],
      [3.5, 3.1],
    ],
    [
      [3.5, 1.9],
      [0.3, 1.9],
    ],
    [
      [0.3, 1.6],
      [0.3, -2.6],
    ],
  ];
  const until = 1 + (step % ways.length);
  const start = ways[until - 1]?.[0] ?? [0, -3];
  return {
    cones: [[0, -3.2], ...top],
    players: [{ at: start, to: ways[until - 1]?.[1], pose: poses.sprint }],
    runs: ways
      .slice(Math.max(0, until - 2), until)
      .map((way, index, all) =>
        index === all.length - 1 ? [along(way[0] ?? start, way[1] ?? start, 0.2), way[1] ?? start] : way,
      ),
  };
};

const smallGame: DrillPlan = (step) => {
  const mine: Place[] = [
    [-3.8, -1.2],
    [-0.6, 1.8],
    [-1.2, -2.4],
  ];
  const theirs: Place[] = [
    [1.2, -0.6],
    [2.6, 1.9],
    [4.4, -1.6],
  ];
  return {
    cones: [
      [-6, -3.6],
      [0, -3.6],
      [6, -3.6],
      [-6, 3.6],
      [0, 3.6],
      [6, 3.6],
    ],
    players: [
      ...mine.map((place, index) => ({
        at: place,
        to: [5, 0] as Place,
        pose: index === step % 3 ? poses.dribble : poses.run,
      })),
      ...theirs.map((place) => ({ at: place, to: at(mine, step), pose: poses.jog, isOther: true })),
    ],
    balls: [along(at(mine, step), [5, 0], 0.1)],
    passes: [
      [along(at(mine, step), at(mine, step + 1), 0.24), along(at(mine, step), at(mine, step + 1), 0.84)],
    ],
    runs: [[along(at(mine, step + 1), [5.4, 2.8], 0.15), [2, step % 2 ? 3 : 0.6], [5, 0.6]]],
  };
};

const triangle: DrillPlan = (step) => {
  const corners: Place[] = [
    [-3.8, -2.4],
    [3.8, -2.4],
    [0, 3],
  ];
  const inside = corners.map((corner) => along(corner, [0, -0.6], 0.16));
  return {
    cones: corners,
    players: inside.map((place, index) => ({
      at: place,
      to: at(inside, index === step % 3 ? step + 1 : step),
      pose: index === step % 3 ? poses.shoot : poses.jog,
    })),
    balls: [along(at(inside, step), at(inside, step + 1), 0.13)],
    passes: [
      [
        along(at(inside, step), at(inside, step + 1), 0.2),
        along(at(inside, step), at(inside, step + 1), 0.86),
      ],
    ],
    runs:
      step > 1
        ? [[along(at(inside, step), [0, -0.6], 0.2), [0, -0.6], along(at(inside, step + 2), [0, -0.6], 0.25)]]
        : [],
  };
};

const zigzag: DrillPlan = (step) => {
  const cones: Place[] = [
    [-5, -2],
    [-2.5, 2],
    [0, -2],
    [2.5, 2],
    [5, -2],
  ];
  const start = step % 3;
  return {
    cones,
    players: [
      {
        at: at(cones, start).map((value, axis) => value + (axis ? 0.2 : 0.5)) as unknown as Place,
        to: at(cones, start + 1),
        pose: poses.sprint,
      },
    ],
    runs: [cones.slice(start).map(([x, z]): Place => [x + 0.3, z * 0.8])].map((way) => [
      along(at(way, 0), at(way, 1), 0.25),
      ...way.slice(1),
    ]),
  };
};

/** A rondo that has a way out: two small goals behind the square. An article explains its steps. */
const rondoWithGoals: DrillPlan = (step) => {
  const square: Place[] = [
    [-3.4, -2.4],
    [3.4, -2.4],
    [3.4, 2.4],
    [-3.4, 2.4],
  ];
  const smallGoals: Place[] = [
    [0, -3.7],
    [0, 4.1],
  ];
  if (step === 0) return { cones: square, smallGoals, balls: [[0, 0]] };
  const outside: Place[] = [
    [-1.9, -2.4],
    [2.2, -2.3],
    [3.5, 1.1],
    [-1.6, 2.6],
    [-3.6, 0.5],
  ];
  const inside: Place[] = [
    [step === 3 ? 0 : 1.1, 0.9],
    [-1, 0.1],
  ];
  const holder = at(outside, step === 2 ? 0 : 1);
  const pass: Pass = step === 2 ? [holder, [0.2, 3.9]] : [holder, at(outside, 2)];
  const shared: Drill = {
    cones: square,
    smallGoals,
    players: [
      ...outside.map((place) => ({
        at: place,
        to: place === holder ? pass[1] : holder,
        pose: place === holder ? poses.shoot : poses.standing,
      })),
      ...inside.map((place) => ({ at: place, to: holder, pose: poses.run, isOther: true })),
    ],
    balls: [along(...pass, 0.1)],
  };
  if (step < 3)
    return { ...shared, passes: [[along(...pass, 0.16), along(...pass, step === 1 ? 0.84 : 0.97)]] };
  const [out, back] = [at(outside, 2), at(inside, 0)];
  return {
    ...shared,
    runs: [
      [along(out, back, 0.12), [1.8, 1.9], along(back, out, 0.16)],
      [along(back, out, 0.12), [1.8, 0.1], along(out, back, 0.16)],
    ],
  };
};

/** Two against three in a lane with a line at each end: one steers, one steals. */
const pressing: DrillPlan = (step) => {
  const [holder, far, near]: readonly [Place, Place, Place] = [
    [-3.5, 0.3],
    [-1.4, 2.8],
    [-1, -2.4],
  ];
  const [isSetUp, isSteered] = [step === 1, step === 5];
  const first: Place = isSteered ? [-1.9, 1.2] : [1.6, 0.7];
  const second: Place = [3.6, -0.9];
  const steering: Path = [along(first, holder, 0.12), [-0.5, 1.9], [-2.4, 1]];
  const stealing: Path = [along(second, near, 0.12), [1.6, -2.2], along(near, second, 0.18)];
  const pass: Pass = [along(holder, near, 0.24), along(holder, near, 0.84)];
  return {
    shirts: [ORANGE, CHALK],
    cones: [-4.6, 0, 4.6].flatMap((x) => [-3, 3.4].map((z): Place => [x, z])),
    players: [
      { at: holder, to: near, pose: isSetUp ? poses.standing : poses.dribble, isOther: true },
      { at: far, to: holder, isOther: true },
      { at: near, to: holder, isOther: true },
      { at: first, to: holder, pose: isSetUp ? poses.standing : poses.run },
      { at: second, to: near, pose: isSetUp || step === 3 ? poses.standing : poses.sprint },
    ],
    balls: [along(holder, near, 0.14)],
    passes: isSetUp || step === 3 ? [] : [pass],
    runs: isSetUp ? [] : [...(isSteered ? [] : [steering]), ...(step === 3 ? [] : [stealing])],
  };
};

const figureOfEight: DrillPlan = () => ({
  cones: [
    [-2.6, 0],
    [2.6, 0],
  ],
  players: [{ at: [-0.5, 0.55], to: [2, -1.4], pose: poses.run }],
  runs: [
    [
      [0.2, 0],
      [2.4, -1.5],
      [4.3, 0],
      [2.4, 1.5],
      [0, 0],
      [-2.4, -1.5],
      [-4.3, 0],
      [-2.6, 1.45],
      [-1.2, 0.95],
    ],
  ],
});

const PLANS = [passingSquare, slalom, rondo, shuttles, finishing, agility, smallGame, triangle, zigzag];

/** The numbers of the pictures, by training session. */
const SESSIONS: Record<number, readonly number[]> = {
  25: [1],
  26: [1, 2],
  28: [1, 2, 3],
  30: [1, 2, 3, 4, 5],
  33: [1, 2],
  40: [1, 2],
  58: [1, 2],
  64: [1, 2],
  65: [1, 2, 4, 6],
  69: [1, 2],
  71: [1, 2, 4, 5],
  123: [1, 2],
  125: [1, 2, 4, 5],
  127: [1],
  128: [1, 2, 3],
  129: [1, 2, 3],
  130: [1, 2, 3],
  132: [1, 2],
  175: [1, 2],
  176: [1, 2, 3, 4],
  177: [1, 2, 3, 4],
  178: [1, 2, 3, 4],
  179: [1, 2, 3, 4, 5, 6],
  220: [1, 2],
  221: [1, 2, 4, 6, 8],
  224: [1, 2, 3, 4, 5, 6],
  226: [1, 2],
  227: [1, 2, 4, 5],
};

/** The drills of sessions that an article explains step by step. */
const ARTICLE_DRILLS: Readonly<Record<string, DrillPlan>> = { 177: rondoWithGoals, 221: pressing };

/** One session's pictures share their light, their shirts and their drill. */
export const drillPictures = Object.entries(SESSIONS).flatMap(([session, numbers], index) =>
  numbers.map((number) => {
    const plan = ARTICLE_DRILLS[session] ?? PLANS[index % PLANS.length] ?? rondo;
    return [
      `SSA3_Pitch_${session}_${number}`,
      () => drillShot(variationOf(`drill ${session}`), plan(number - 1), index % 2 === 1),
    ] as const;
  }),
);

const shown =
  (plan: DrillPlan, step: number): Draw =>
  (v) =>
    drillShot(v, plan(step), v.next() > 0.5);

export const drillDraws = {
  dribbling: [shown(slalom, 1)],
  running: [shown(shuttles, 2), shown(zigzag, 0)],
  figureOfEight: [shown(figureOfEight, 0)],
};
