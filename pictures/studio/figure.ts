import { add, clamp, dot, length, mix, scale, subtract, type Vector } from '../vector';
import { type Body, joint, type Pose } from './body';
import type { Part, Thing } from './Shot';
import { float, vector } from './toShader';

export type Kit = {
  /** What is worn; a pod vest is short and leaves the waist free. */
  wear?: 'kit' | 'tracksuit' | 'tights' | 'swimwear' | 'podVest';
  shirt?: Vector;
  shorts?: Vector;
  socks?: Vector;
  boots?: Vector;
  helmet?: Vector;
  skin?: Vector;
  hair?: Vector;
  hairStyle?: 'short' | 'tail' | 'bun' | 'curls' | 'cap';
  /** Narrower shoulders. */
  isSlim?: boolean;
};

const SKIN: Vector = [0.42, 0.2, 0.11];
const HAIR: Vector = [0.035, 0.022, 0.015];
const BLACK: Vector = [0.03, 0.034, 0.04];
const WHITE: Vector = [0.8, 0.82, 0.85];
const ORANGE: Vector = [0.95, 0.19, 0.015];

const rod = (a: Vector, b: Vector, atA: number, atB = atA) =>
  `rod(p, ${vector(a)}, ${vector(b)}, ${float(atA)}, ${float(atB)})`;

/** Joins shapes to a single one with soft transitions. */
const joined = (softness: number, ...shapes: string[]) =>
  shapes.reduce((all, shape) => `smoothMin(${all}, ${shape}, ${float(softness)})`);

const nearest = (...shapes: string[]) => shapes.reduce((all, shape) => `min(${all}, ${shape})`);

const cloth = (color: Vector) => `cloth(${vector(color)}, p)`;

/** `more` is the distance of the cloth from the skin, in metres. */
const trunk = ({ chest, waist, arms, neck }: Body, more: number) =>
  joined(
    0.1,
    rod(...chest, 0.112 + more),
    rod(...waist, 0.102 + more),
    ...arms.map(({ shoulder }) => rod(shoulder, mix(shoulder, neck, 0.85), 0.05 + more)),
  );

const hips = ({ legs: [left, right] }: Body, more: number) =>
  rod(mix(left.hip, right.hip, 0.15), mix(right.hip, left.hip, 0.15), 0.1 + more);

/** GLSL for `p` in the head's own coordinates, in which the head looks towards +x. */
const onHead = ({ head, nod }: Body) => `turnedHead(p - ${vector(head)}, ${float(nod)})`;

const hairOf = (body: Body, style: Kit['hairStyle']) => {
  const { nod, head } = body;
  const place = (behind: number, above: number) =>
    add(head, [
      above * Math.sin(nod) - behind * Math.cos(nod),
      above * Math.cos(nod) + behind * Math.sin(nod),
      0,
    ]);
  const more = style === 'curls' ? 0.014 : style === 'cap' ? -0.004 : 0;
  const hair = `hairCap(${onHead(body)}, ${vector([0.111 + more, 0.128 + more, 0.092 + more])})`;
  const [knot, bend, end] = [place(0.1, 0.05), place(0.17, -0.02), place(0.15, -0.19)];
  if (style === 'tail')
    return joined(0.03, hair, rod(knot, bend, 0.026, 0.032), rod(bend, end, 0.032, 0.012));
  if (style === 'bun') return joined(0.02, hair, `sphere(p - ${vector(place(0.1, 0.085))}, 0.045)`);
  return hair;
};

const headOf = (body: Body, { hair = HAIR, hairStyle, helmet }: Kit): Part[] => [
  {
    shape: hairOf(body, hairStyle),
    paint: hairStyle === 'cap' ? `plain(${vector(hair)}, 0.7)` : `hair(${vector(hair)}, p)`,
  },
  ...(helmet ? [{ shape: `helmet(${onHead(body)})`, paint: `plain(${vector(helmet)}, 0.7)` }] : []),
];

const skinOf = (body: Body, { skin = SKIN, wear }: Kit): Part => {
  const { legs, arms, neck, head } = body;
  const shapes = [
    joined(0.025, `face(${onHead(body)})`, rod(neck, mix(neck, head, 0.6), 0.054, 0.05)),
    ...arms.flatMap(({ shoulder, elbow, wrist, hand }) => [
      rod(shoulder, elbow, 0.052, 0.043),
      joined(0.03, rod(elbow, wrist, 0.042, 0.029), rod(wrist, hand, 0.034, 0.03)),
    ]),
    ...legs.map(({ hip, knee, ankle }) =>
      joined(0.05, rod(hip, knee, 0.085, 0.056), rod(knee, mix(knee, ankle, 0.4), 0.05, 0.052)),
    ),
  ];
  if (wear === 'podVest' || wear === 'swimwear') shapes.push(joined(0.2, trunk(body, 0), hips(body, -0.012)));
  if (wear === 'swimwear') {
    shapes.push(
      feetOf(body, 0.85),
      ...legs.map(({ knee, ankle }) => rod(mix(knee, ankle, 0.3), ankle, 0.052, 0.034)),
    );
  }
  return { shape: nearest(...shapes), paint: `translucent(${vector(skin)}, 0.3, 0.25)` };
};

const feetOf = ({ legs }: Body, size = 1) =>
  nearest(
    ...legs.map(({ heel, toe, ankle }) =>
      joined(
        0.03,
        rod(heel, toe, 0.038 * size, 0.032 * size),
        rod(ankle, mix(heel, toe, 0.45), 0.042 * size, 0.036 * size),
      ),
    ),
  );

const calves = ({ legs }: Body) =>
  legs.map(({ knee, ankle }) =>
    joined(
      0.05,
      rod(mix(knee, ankle, 0.14), mix(knee, ankle, 0.45), 0.05, 0.056),
      rod(mix(knee, ankle, 0.4), ankle, 0.056, 0.038),
    ),
  );

const trousersOf = (body: Body, { wear, shorts = BLACK }: Kit): Part => {
  const { legs } = body;
  const legsOf = (shape: (leg: Body['legs'][number]) => string[]) => legs.flatMap(shape);
  switch (wear) {
    case 'tracksuit': {
      const sides = legsOf(({ hip, knee, ankle }) => [
        rod(hip, knee, 0.098, 0.07),
        rod(knee, ankle, 0.07, 0.05),
      ]);
      return { shape: joined(0.06, hips(body, 0.016), ...sides), paint: cloth(shorts) };
    }
    case 'tights': {
      const sides = legsOf(({ hip, knee }) => [rod(hip, knee, 0.09, 0.061)]);
      return {
        shape: joined(0.05, hips(body, 0.012), ...sides, ...calves(body)),
        paint: `seams(p, ${vector(ORANGE)})`,
      };
    }
    case 'swimwear': {
      const sides = legsOf(({ hip, knee }) => [rod(hip, mix(hip, knee, 0.3), 0.088, 0.084)]);
      return { shape: joined(0.06, hips(body, 0.008), ...sides), paint: cloth(shorts) };
    }
    default: {
      const sides = legsOf(({ hip, knee }) => [rod(hip, mix(hip, knee, 0.56), 0.092, 0.096)]);
      return { shape: joined(0.06, hips(body, 0.016), ...sides), paint: cloth(shorts) };
    }
  }
};

const podVestOf = (body: Body): Part[] => {
  const onBack = (height: number, out: number) => add(scale(body.up, height), scale(body.behind, out));
  return [
    {
      shape: `smoothMax(${trunk(body, 0.008)}, 0.16 - dot(p, ${vector(body.up)}), 0.01)`,
      paint: cloth(BLACK),
    },
    {
      shape: rod(onBack(0.385, 0.116), onBack(0.455, 0.106), 0.034),
      paint: 'plain(vec3(0.05, 0.055, 0.06), 0.8)',
    },
    { shape: `sphere(p - ${vector(onBack(0.455, 0.139))}, 0.006)`, paint: 'lamp(vec3(4, 0.9, 0.1))' },
  ];
};

const topOf = (body: Body, { wear, shirt = WHITE, isSlim }: Kit): Part[] => {
  if (wear === 'podVest') return podVestOf(body);
  if (wear === 'swimwear') {
    const suit = `smoothMax(${joined(0.1, trunk(body, 0.006), hips(body, -0.004))}, dot(p, ${vector(body.up)}) - 0.4, 0.01)`;
    return isSlim ? [{ shape: suit, paint: cloth(BLACK) }] : [];
  }
  const isLong = wear === 'tracksuit';
  const sleeves = body.arms.map(({ shoulder, elbow }) =>
    rod(shoulder, mix(shoulder, elbow, isLong ? 1 : 0.62), 0.061, isLong ? 0.052 : 0.061),
  );
  const hem = rod([0, 0.02, 0.07], [0, 0.02, -0.07], 0.114);
  const cuffs = isLong ? body.arms.map(({ elbow, wrist }) => rod(elbow, wrist, 0.052, 0.042)) : [];
  return [
    {
      shape: nearest(joined(0.05, joined(0.1, trunk(body, 0.012), hem), ...sleeves), ...cuffs),
      paint: cloth(shirt),
    },
  ];
};

const shoesOf = (body: Body, { wear, socks, shirt = WHITE, boots = BLACK }: Kit): Part[] =>
  wear === 'swimwear'
    ? []
    : [
        { shape: nearest(...calves(body)), paint: cloth(socks ?? shirt) },
        { shape: feetOf(body), paint: `plain(${vector(boots)}, 0.6)` },
      ];

/** A rod from the head to between the feet that holds everything. */
const boundsOf = ({ head, legs, arms }: Body): Thing['bounds'] => {
  const end = mix(legs[0].toe, legs[1].toe, 0.5);
  const axis = subtract(end, head);
  const fromAxis = (point: Vector) => {
    const part = clamp(dot(subtract(point, head), axis) / dot(axis, axis));
    return length(subtract(point, add(head, scale(axis, part))));
  };
  const corners = [
    ...legs.flatMap(({ hip, knee, ankle, heel, toe }) => [hip, knee, ankle, heel, toe]),
    ...arms.flatMap(({ shoulder, elbow, hand }) => [shoulder, elbow, hand]),
  ];
  return { centre: head, end, radius: Math.max(0.1, ...corners.map(fromAxis)) + 0.14 };
};

type Place = Pick<Thing, 'at' | 'turned' | 'size'>;

const placed = (body: Body, place: Place, parts: readonly Part[]): Thing => {
  const [x, y, z] = place.at ?? [0, 0, 0];
  return { ...place, at: [x, y + body.feet * (place.size ?? 1), z], bounds: boundsOf(body), parts };
};

export const figure = (pose: Pose, kit: Kit = {}, place: Place = {}): Thing => {
  const body = joint(pose, kit.isSlim ? 0.168 : 0.19);
  return placed(body, place, [
    skinOf(body, kit),
    ...headOf(body, kit),
    trousersOf(body, kit),
    ...shoesOf(body, kit),
    ...topOf(body, kit),
  ]);
};

/** A simpler figure for the background, which takes a third of the time to draw. */
export const farFigure = (pose: Pose, kit: Kit = {}, place: Place = {}): Thing => {
  const body = joint(pose, 0.18);
  const { legs, arms, chest, waist, head } = body;
  const { skin = SKIN, hair = HAIR, shirt = WHITE, shorts = BLACK, socks = shirt, boots = BLACK } = kit;
  const skins = [
    `sphere(p - ${vector(head)}, 0.098)`,
    ...arms.map(({ elbow, hand }) => rod(elbow, hand, 0.044, 0.034)),
    ...legs.map(({ hip, knee }) => rod(hip, knee, 0.085, 0.058)),
  ];
  const sleeves = arms.map(({ shoulder, elbow }) => rod(shoulder, elbow, 0.068, 0.05));
  const sides = legs.map(({ hip, knee }) => rod(hip, mix(hip, knee, 0.56), 0.1));
  return placed(body, place, [
    { shape: nearest(...skins), paint: `translucent(${vector(skin)}, 0.3, 0.25)` },
    { shape: `hairCap(${onHead(body)}, vec3(0.115, 0.128, 0.1))`, paint: `plain(${vector(hair)}, 0.3)` },
    { shape: nearest(...sides), paint: cloth(shorts) },
    {
      shape: nearest(...legs.map(({ knee, ankle }) => rod(mix(knee, ankle, 0.2), ankle, 0.058, 0.042))),
      paint: cloth(socks),
    },
    {
      shape: nearest(...legs.map(({ heel, toe }) => rod(heel, toe, 0.045))),
      paint: `plain(${vector(boots)}, 0.4)`,
    },
    { shape: joined(0.1, rod(...chest, 0.125), rod(...waist, 0.115), ...sleeves), paint: cloth(shirt) },
  ]);
};
