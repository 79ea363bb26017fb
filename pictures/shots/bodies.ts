import type { Pose } from '../studio/body';
import type { Vector } from '../vector';

const degrees = (radians: number) => (radians * 180) / Math.PI;

/** The angles by which two bones reach from their joint to a point, which lies `x` forwards and `y` up. */
const reach = ([x, y]: readonly [number, number], upper: number, lower: number) => {
  const far = Math.min(Math.hypot(x, y), (upper + lower) * 0.999);
  const opening = Math.acos((upper ** 2 + far ** 2 - lower ** 2) / (2 * upper * far));
  const bend = Math.PI - Math.acos((upper ** 2 + lower ** 2 - far ** 2) / (2 * upper * lower));
  return { towards: Math.atan2(x, -y), opening, bend };
};

type Place = readonly [x: number, y: number];
type Held = {
  hips: Place;
  lean: number;
  hands?: readonly [right: Place, left: Place];
  feet?: readonly [right: Place, left: Place];
  toes?: number;
};

/**
 * The pose of someone whose hands and feet hold on to given places. The hips' height is given too, not taken from
 * the ground.
 */
export const holding = ({ hips, lean, hands, feet, toes = 12 }: Held, more: Pose = {}): Pose => {
  const angle = (lean * Math.PI) / 180;
  const shoulder: Place = [hips[0] + Math.sin(angle) * 0.45, hips[1] + Math.cos(angle) * 0.45];
  const arm = ([x, y]: Place) => {
    const { towards, opening, bend } = reach([x - shoulder[0], y - shoulder[1]], 0.29, 0.325);
    return { forward: degrees(towards - opening - angle * 0.3), bend: degrees(bend), out: 4 };
  };
  const leg = ([x, y]: Place) => {
    const { towards, opening, bend } = reach([x - hips[0] - 0.0, y - hips[1] + 0.04], 0.43, 0.41);
    const forward = degrees(towards + opening);
    return { forward, bend: degrees(bend), foot: forward - degrees(bend) + toes };
  };
  return {
    lean,
    seat: hips[1],
    ...(hands && { rightArm: arm(hands[0]), leftArm: arm(hands[1]) }),
    ...(feet && { rightLeg: leg(feet[0]), leftLeg: leg(feet[1]) }),
    ...more,
  };
};

/** Turns a standing body so that it lies face down along x, its head ahead. */
export const FACE_DOWN: Vector = [0, 0, Math.PI / 2];
/** Turns a standing body so that it lies face up along x, its head towards -x. */
export const FACE_UP: Vector = [0, 0, -Math.PI / 2];
