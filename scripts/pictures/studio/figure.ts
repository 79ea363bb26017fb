/*
 * Poses a human body and turns it into a thing to draw: a list of parts, each a shape and a paint
 * written as shader expressions. stand places the joints around hips at the origin and finds the
 * height of the ground; figure strings rods between those joints, dresses them by the kit and
 * shifts the whole so that the ground meets the given place. jointsOf repeats the placing without
 * the shapes, so that props can meet hands and feet. In the body's space x is ahead, y up and z to
 * its left.
 */
import { add, length, mix, normalize, scale, subtract, type Vector } from '../vector';
import type { Part, Thing } from './Shot';
import { float, vector } from './toShader';

/** In degrees; forwards and outwards are positive. */
type Limb = { forward?: number; out?: number; bend?: number; foot?: number; inward?: number };

/**
 * Omitted angles count as 0, apart from an arm's `out`, which falls back to 8. A seat of 0 still
 * counts as a seat, and with a seat `lift` has no effect.
 */
export type Pose = {
  lean?: number;
  /** Turns the shoulders against the hips. */
  twist?: number;
  /**
   * Comes on top of 45% of the lean: lean 20 and nod 5 tip the head by 14 degrees.
   */
  nod?: number;
  /** Bends the body to its left. */
  side?: number;
  /** The near leg and arm of someone who runs to the right. */
  rightLeg?: Limb;
  leftLeg?: Limb;
  rightArm?: Limb;
  leftArm?: Limb;
  /** How far the lowest foot is from the ground. */
  lift?: number;
  /** The hips' height, for those who sit or lie and don't stand on their feet. */
  seat?: number;
};

/**
 * Where flags meet, figure goes by order: on the legs tights win over isLong and isLong over
 * isSwimmer. Socks without a colour take the shirt's.
 */
export type Kit = {
  shirt?: Vector;
  shorts?: Vector;
  socks?: Vector;
  boots?: Vector;
  skin?: Vector;
  hair?: Vector;
  hairStyle?: 'short' | 'tail' | 'bun' | 'curls';
  /** Long sleeves and trousers, as in winter. */
  isLong?: boolean;
  /** Narrower shoulders. */
  isSlim?: boolean;
  /** A short dark vest with a pod between the shoulders, worn over nothing else. */
  hasPodVest?: boolean;
  /** Nothing but trunks or a suit; the hair is a cap. */
  isSwimmer?: boolean;
  helmet?: Vector;
  /** Tight trousers to the ankles, with a seam in this colour. */
  tights?: Vector;
};

const radians = (degrees = 0) => (degrees * Math.PI) / 180;

/** Hangs down, turned forwards (towards +x) and then to its side. */
const hanging = (forward: number, out: number): Vector => [
  Math.sin(forward) * Math.cos(out),
  -Math.cos(forward) * Math.cos(out),
  Math.sin(out),
];

/**
 * A positive bend brings the foot back: forward 30 and bend 50 leave the shin at -20 degrees. The
 * sole is square to the shin, and a positive foot angle points the toes down. `side` is 1 for left
 * and -1 for right, which mirrors `out`.
 */
const leg = (hip: Vector, side: number, { forward, out, bend, foot }: Limb) => {
  const knee = add(hip, scale(hanging(radians(forward), side * radians(out)), 0.43));
  const shin = radians(forward) - radians(bend);
  const ankle = add(knee, scale(hanging(shin, side * radians(out) * 0.6), 0.41));
  const sole = shin + Math.PI / 2 - radians(foot);
  const toe = add(ankle, scale(hanging(sole, side * 0.12), 0.17));
  const heel = add(ankle, add(scale(hanging(sole, 0), -0.045), scale(hanging(sole - Math.PI / 2, 0), 0.035)));
  const ball = add(toe, scale(hanging(sole - Math.PI / 2, 0), 0.045));
  return { hip, knee, ankle, heel, toe: ball };
};

/**
 * Elbows fold the other way from knees, so bend is added: forward 10 and bend 90 raise the forearm
 * to 100 degrees. `lean` is already in radians, unlike the limb's angles, and only 30% of it
 * reaches the arm.
 */
const arm = (shoulder: Vector, side: number, lean: number, { forward, out, bend, inward }: Limb) => {
  const angle = radians(forward) + lean * 0.3;
  const elbow = add(shoulder, scale(hanging(angle, side * radians(out ?? 8)), 0.29));
  const lower = hanging(angle + radians(bend), side * (radians(out ?? 8) - radians(inward)));
  const wrist = add(elbow, scale(lower, 0.25));
  return { shoulder, elbow, wrist, hand: add(wrist, scale(lower, 0.075)) };
};

/** The joints of a body 1.8 m tall that looks towards +x and stands on the ground. */
export const stand = (pose: Pose, shoulder = 0.19) => {
  const lean = radians(pose.lean);
  const side = radians(pose.side);
  const up = normalize([Math.sin(lean), Math.cos(lean) * Math.cos(side), Math.sin(side)]);
  const twist = radians(pose.twist);
  // Points from the right shoulder to the left. Its y opposes the z of `up`, so bending to the
  // left drops the left shoulder; a positive twist brings that shoulder ahead.
  const across: Vector = normalize([Math.sin(twist), -up[2] * Math.cos(twist), Math.cos(twist)]);
  const at = (height: number, aside = 0): Vector => add(scale(up, height), scale(across, aside));
  const nod = lean * 0.45 + radians(pose.nod);
  const neck = at(0.5);
  // The legs start from fixed hips and ignore lean, side and twist, so bending the trunk doesn't
  // move the feet or the ground.
  const joints = {
    left: leg([0, -0.04, 0.095], 1, pose.leftLeg ?? {}),
    right: leg([0, -0.04, -0.095], -1, pose.rightLeg ?? {}),
    leftArm: arm(at(0.435, shoulder), 1, lean, pose.leftArm ?? {}),
    rightArm: arm(at(0.435, -shoulder), -1, lean, pose.rightArm ?? {}),
    waist: [at(0.15, -0.055), at(0.15, 0.055)] as const,
    chest: [at(0.36, -0.085), at(0.36, 0.085)] as const,
    neck,
    head: add(neck, [Math.sin(nod) * 0.2 + 0.015, Math.cos(nod) * 0.2, up[2] * 0.15] as Vector),
    nod,
    up,
    across,
  };
  const feet = [joints.left, joints.right].flatMap(({ heel, toe }) => [heel[1], toe[1]]);
  // The 0.035 makes up for the foot's thickness around its joints. Standing straight, the toe is
  // at -0.04 - 0.43 - 0.41 - 0.045 = -0.925, so the ground is at -0.96; a lift of 0.1 lowers it to
  // -1.06.
  return { joints, ground: pose.seat === undefined ? Math.min(...feet) - 0.035 - (pose.lift ?? 0) : -pose.seat };
};

const rod = (a: Vector, b: Vector, atA: number, atB = atA) =>
  `rod(p, ${vector(a)}, ${vector(b)}, ${float(atA)}, ${float(atB)})`;

/**
 * Needs at least one shape, since reduce without a start value throws on an empty list.
 */
const joined = (softness: number, ...shapes: string[]): string =>
  shapes.reduce((all, shape) => `smoothMin(${all}, ${shape}, ${float(softness)})`);

const cloth = (color: Vector) => `cloth(${vector(color)}, p)`;

const SKIN: Vector = [0.42, 0.2, 0.11];
const HAIR: Vector = [0.035, 0.022, 0.015];
const BLACK: Vector = [0.03, 0.034, 0.04];

/** In the head's own space: x ahead, y up. */
const onHead = (head: Vector, nod: number) => `turnedHead(p - ${vector(head)}, ${float(nod)})`;

const hairOf = (head: Vector, nod: number, style: Kit['hairStyle'], isCap?: boolean) => {
  // Turns the offset by the nod, so that a tail or bun follows the head. At nod 0, place(0.1,
  // 0.05) is the head's centre plus (-0.1, 0.05, 0).
  const place = (behind: number, above: number) => {
    const [ahead, up] = [-behind, above];
    return add(head, [ahead * Math.cos(nod) + up * Math.sin(nod), up * Math.cos(nod) - ahead * Math.sin(nod), 0]);
  };
  const more = style === 'curls' ? 0.014 : isCap ? -0.004 : 0;
  const size = vector([0.111 + more, 0.128 + more, 0.092 + more]);
  const cap = `hairCap(${onHead(head, nod)}, ${size})`;
  if (style === 'tail') {
    return joined(0.03, cap, rod(place(0.1, 0.05), place(0.17, -0.02), 0.026, 0.032), rod(place(0.17, -0.02), place(0.15, -0.19), 0.032, 0.012));
  }
  if (style === 'bun') return joined(0.02, cap, `sphere(p - ${vector(place(0.1, 0.085))}, 0.045)`);
  return cap;
};

/** Someone who plays. */
export const figure = (pose: Pose, kit: Kit = {}, place: Pick<Thing, 'at' | 'turned' | 'size'> = {}): Thing => {
  const { joints, ground } = stand(pose, kit.isSlim ? 0.168 : 0.19);
  const { left, right, leftArm, rightArm, waist, chest, neck, head, nod } = joints;
  const { skin = SKIN, shirt = [0.8, 0.82, 0.85], shorts = BLACK, socks = shirt, boots = BLACK } = kit;
  const legs = [left, right];
  const arms = [leftArm, rightArm];
  const sleeve = kit.isLong ? 1 : 0.62;
  // Clothes reuse the body's shapes with thicker rods: the chest is 0.112 as skin and 0.124 under
  // the shirt's `more` of 0.012. Keep each garment's value above that of what it covers, or the
  // lower layer shows through.
  const trunk = (more: number) => [
    rod(chest[0], chest[1], 0.112 + more),
    rod(waist[0], waist[1], 0.102 + more),
    ...arms.map(({ shoulder }) => rod(shoulder, mix(shoulder, neck, 0.85), 0.05 + more, 0.05 + more)),
  ];
  const hips = (more: number) => rod(mix(left.hip, right.hip, 0.15), mix(right.hip, left.hip, 0.15), 0.1 + more);
  const skinShapes = [
    joined(0.025, `face(${onHead(head, nod)})`, rod(neck, mix(neck, head, 0.6), 0.054, 0.05)),
    ...arms.map(({ elbow, wrist, hand }) =>
      joined(0.03, rod(elbow, wrist, 0.042, 0.029), rod(wrist, hand, 0.034, 0.03)),
    ),
    ...arms.map(({ shoulder, elbow }) => rod(shoulder, elbow, 0.052, 0.043)),
    ...legs.map(({ hip, knee, ankle }) =>
      joined(0.05, rod(hip, knee, 0.085, 0.056), rod(knee, mix(knee, ankle, 0.4), 0.05, 0.052)),
    ),
  ];
  // Doesn't blend, so an arm that touches the trunk keeps its edge, where joined would melt the
  // two together.
  const nearest = (shapes: string[]) => shapes.reduce((all, shape) => `min(${all}, ${shape})`);
  const body = joined(0.1, ...trunk(0), hips(-0.012));
  const isBare = kit.hasPodVest || kit.isSwimmer;
  const cloths = {
    trousers: joined(0.06, hips(0.016), ...legs.flatMap(({ hip, knee, ankle }) => [rod(hip, knee, 0.098, 0.07), rod(knee, ankle, 0.07, 0.05)])),
    tights: joined(0.05, hips(0.012), ...legs.flatMap(({ hip, knee, ankle }) => [rod(hip, knee, 0.09, 0.061), rod(knee, mix(knee, ankle, 0.4), 0.056, 0.058), rod(mix(knee, ankle, 0.4), ankle, 0.058, 0.038)])),
    trunks: joined(0.06, hips(0.008), ...legs.map(({ hip, knee }) => rod(hip, mix(hip, knee, 0.3), 0.088, 0.084))),
    shorts: joined(0.06, hips(0.016), ...legs.map(({ hip, knee }) => rod(hip, mix(hip, knee, 0.56), 0.092, 0.096))),
  };
  const below = kit.tights ? cloths.tights : kit.isLong ? cloths.trousers : kit.isSwimmer ? cloths.trunks : cloths.shorts;
  // The trunk's skin is included only when the kit leaves it bare. The leg's skin ends at 40% of
  // the shin, where socks or a swimmer's shins take over.
  const parts: Part[] = [
    { shape: nearest(isBare ? [...skinShapes, body] : skinShapes), paint: `fleshy(${vector(skin)}, 0.3, 0.25)` },
    {
      shape: hairOf(head, nod, kit.hairStyle, kit.isSwimmer),
      paint: kit.isSwimmer ? `plain(${vector(kit.hair ?? HAIR)}, 0.7)` : `hair(${vector(kit.hair ?? HAIR)}, p)`,
    },
    { shape: below, paint: kit.tights ? `seams(p, ${vector(kit.tights)})` : cloth(shorts) },
  ];
  const feetOf = (thick: number) =>
    nearest(
      legs.map(({ heel, toe, ankle }) =>
        joined(0.03, rod(heel, toe, 0.038 * thick, 0.032 * thick), rod(ankle, mix(heel, toe, 0.45), 0.042 * thick, 0.036 * thick)),
      ),
    );
  if (kit.isSwimmer) {
    if (kit.isSlim) {
      const suit = joined(0.1, ...trunk(0.006), hips(-0.004));
      // The smoothMax with a plane keeps what lies below 0.4 along the spine, so the neckline
      // tilts with the body.
      parts.push({ shape: `smoothMax(${suit}, dot(p, ${vector(joints.up)}) - 0.4, 0.01)`, paint: cloth(shorts) });
    }
    // Starts at 30% of the shin, before the leg's skin ends at 40%, so that the two overlap.
    const shins = legs.map(({ knee, ankle }) => rod(mix(knee, ankle, 0.3), ankle, 0.052, 0.034));
    parts.push({ shape: nearest([feetOf(0.85), ...shins]), paint: `fleshy(${vector(skin)}, 0.3, 0.25)` });
  } else {
    const calves = legs.map(({ knee, ankle }) =>
      joined(0.05, rod(mix(knee, ankle, 0.14), mix(knee, ankle, 0.45), 0.05, 0.056), rod(mix(knee, ankle, 0.4), ankle, 0.056, 0.038)),
    );
    parts.push({ shape: nearest(calves), paint: cloth(socks) }, { shape: feetOf(1), paint: `plain(${vector(boots)}, 0.6)` });
  }
  if (kit.helmet) {
    // At nod 0 the rim is 0.045 - 0.01 = 0.035 above the head's centre. Both terms below must use
    // this same turned point, or the rim wouldn't tip with the helmet.
    const above = add(head, [0.0, 0.045, 0]);
    parts.push({
      shape: `smoothMax(ellipsoid(turnedHead(p - ${vector(above)}, ${float(nod)}), vec3(0.15, 0.105, 0.112)), -turnedHead(p - ${vector(above)}, ${float(nod)}).y - 0.01, 0.02)`,
      paint: `plain(${vector(kit.helmet)}, 0.7)`,
    });
  }
  if (kit.hasPodVest) {
    // Steps back from the spine at a right angle to the lean. The pod's surface reaches 0.106 +
    // 0.034 = 0.14, so the lamp, at 0.139 with radius 0.006, just sticks out.
    const behind = (height: number, out: number): Vector =>
      add(scale(joints.up, height), [-Math.cos(radians(pose.lean)) * out, Math.sin(radians(pose.lean)) * out, 0]);
    const cut = `dot(p, ${vector(joints.up)})`;
    parts.push(
      { shape: `smoothMax(${joined(0.1, ...trunk(0.008))}, 0.16 - ${cut}, 0.01)`, paint: cloth(BLACK) },
      { shape: rod(behind(0.385, 0.116), behind(0.455, 0.106), 0.034), paint: 'plain(vec3(0.05, 0.055, 0.06), 0.8)' },
      { shape: `sphere(p - ${vector(behind(0.455, 0.139))}, 0.006)`, paint: 'lamp(vec3(4, 0.9, 0.1))' },
    );
  } else if (!kit.isSwimmer) {
    const sleeves = arms.map(({ shoulder, elbow }) =>
      rod(shoulder, mix(shoulder, elbow, sleeve), 0.061, kit.isLong ? 0.052 : 0.061),
    );
    // The rod at y 0.02 carries the shirt down to the hips, where it overlaps the shorts or
    // trousers.
    const top = joined(0.05, joined(0.1, ...trunk(0.012), rod([0, 0.02, 0.07], [0, 0.02, -0.07], 0.114)), ...sleeves);
    const cuffs = kit.isLong ? arms.map(({ elbow, wrist }) => rod(elbow, wrist, 0.052, 0.042)) : [];
    parts.push({ shape: nearest([top, ...cuffs]), paint: cloth(shirt) });
  }
  const size = place.size ?? 1;
  // These points are centres of limbs, so the radius gets 0.16 more for flesh, clothes and helmet.
  // A new shape that reaches outside this sphere has to widen it.
  const all = [left.toe, right.toe, left.knee, right.knee, head, leftArm.hand, rightArm.hand, leftArm.elbow, rightArm.elbow];
  const centre = scale(all.reduce((sum, point) => add(sum, point)), 1 / all.length);
  const radius = Math.max(...all.map((point) => length(subtract(point, centre)))) + 0.16;
  const [x, y, z] = place.at ?? [0, 0, 0];
  // `at` must follow the spread to replace the place's own. With ground -0.96 and size 0.5 the
  // hips end up 0.48 above the given y.
  return { parts, bounds: { centre, radius }, ...place, at: [x, y - ground * size, z] };
};

/** The places of a posed body's joints, for things that it holds or sits on. */
export const jointsOf = (pose: Pose) => {
  const { joints, ground } = stand(pose);
  // Counts heights from the ground, for shoulders of 0.19 at size 1 and before any turn. A seat of
  // 0.45 puts the hips at (0, 0.45, 0).
  const raised = ([x, y, z]: Vector): Vector => [x, y - ground, z];
  return { leftHand: raised(joints.leftArm.hand), rightHand: raised(joints.rightArm.hand), hips: raised([0, 0, 0]), leftFoot: raised(joints.left.toe), rightFoot: raised(joints.right.toe) };
};
