import { add, normalize, scale, type Vector } from '../vector';

/** In degrees; forwards and outwards are positive. */
type Limb = { forward?: number; out?: number; bend?: number; foot?: number; inward?: number };

export type Pose = {
  lean?: number;
  /** Turns the shoulders against the hips. */
  twist?: number;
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

const radians = (degrees = 0) => (degrees * Math.PI) / 180;

/** The direction of a limb that hangs down, turned forwards (towards +x) and then to its side. */
const hanging = (forward: number, out: number): Vector => [
  Math.sin(forward) * Math.cos(out),
  -Math.cos(forward) * Math.cos(out),
  Math.sin(out),
];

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

const arm = (shoulder: Vector, side: number, lean: number, { forward, out, bend, inward }: Limb) => {
  const angle = radians(forward) + lean * 0.3;
  const elbow = add(shoulder, scale(hanging(angle, side * radians(out ?? 8)), 0.29));
  const lower = hanging(angle + radians(bend), side * (radians(out ?? 8) - radians(inward)));
  const wrist = add(elbow, scale(lower, 0.25));
  return { shoulder, elbow, wrist, hand: add(wrist, scale(lower, 0.075)) };
};

/**
 * The joints of a body 1.8 m tall that looks towards +x, its hips at the origin; `feet` is how far below these the
 * ground lies.
 */
export const joint = (pose: Pose, shoulder: number) => {
  const [lean, side, twist] = [radians(pose.lean), radians(pose.side), radians(pose.twist)];
  const up = normalize([Math.sin(lean), Math.cos(lean) * Math.cos(side), Math.sin(side)]);
  const across: Vector = normalize([Math.sin(twist), -up[2] * Math.cos(twist), Math.cos(twist)]);
  const at = (height: number, aside = 0): Vector => add(scale(up, height), scale(across, aside));
  const nod = lean * 0.45 + radians(pose.nod);
  const neck = at(0.5);
  const legs = [
    leg([0, -0.04, 0.095], 1, pose.leftLeg ?? {}),
    leg([0, -0.04, -0.095], -1, pose.rightLeg ?? {}),
  ] as const;
  const arms = [
    arm(at(0.435, shoulder), 1, lean, pose.leftArm ?? {}),
    arm(at(0.435, -shoulder), -1, lean, pose.rightArm ?? {}),
  ] as const;
  const lowest = Math.min(...legs.flatMap(({ heel, toe }) => [heel[1], toe[1]])) - 0.035;
  return {
    legs,
    arms,
    waist: [at(0.15, -0.055), at(0.15, 0.055)] as const,
    chest: [at(0.36, -0.085), at(0.36, 0.085)] as const,
    neck,
    head: add(neck, [Math.sin(nod) * 0.2 + 0.015, Math.cos(nod) * 0.2, up[2] * 0.15]),
    nod,
    up,
    behind: [-Math.cos(lean), Math.sin(lean), 0] satisfies Vector,
    feet: pose.seat ?? (pose.lift ?? 0) - lowest,
  };
};

export type Body = ReturnType<typeof joint>;
