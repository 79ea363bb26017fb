/*
 * Holds body poses as shared constant data, so spread one to make a variant instead of changing it
 * in place. A pose states only the trunk and limb fields it needs. Positive `forward` brings a
 * limb to the front and negative takes it behind, while positive `lean` tips the trunk forward.
 * From `sprint` to `stroll`, and in `dribble`, each arm swings against the leg on its own side,
 * and `twist` is positive when the right leg leads.
 */
import type { Pose } from '../studio/body';

/**
 * `lift` raises the body a little, as in `run`; `jog`, `walk` and `stroll` have none.
 */
export const sprint: Pose = {
  lean: 16,
  twist: 18,
  rightLeg: { forward: 66, bend: 86, foot: 5 },
  leftLeg: { forward: -24, bend: 26, foot: -32 },
  rightArm: { forward: -46, bend: 85, out: 14 },
  leftArm: { forward: 40, bend: 95, out: 10, inward: 25 },
  lift: 0.05,
};
export const run: Pose = {
  lean: 8,
  twist: -14,
  rightLeg: { forward: -14, bend: 62, foot: -20 },
  leftLeg: { forward: 34, bend: 32, foot: 8 },
  rightArm: { forward: 26, bend: 85, out: 10, inward: 20 },
  leftArm: { forward: -34, bend: 80, out: 14 },
  lift: 0.03,
};
export const jog: Pose = {
  lean: 6,
  twist: 12,
  rightLeg: { forward: 38, bend: 54, foot: 4 },
  leftLeg: { forward: -12, bend: 12, foot: -18 },
  rightArm: { forward: -28, bend: 80, out: 12 },
  leftArm: { forward: 24, bend: 88, out: 10, inward: 20 },
};
export const walk: Pose = {
  lean: 2,
  twist: 8,
  rightLeg: { forward: 20, bend: 6, foot: 12 },
  leftLeg: { forward: -16, bend: 12, foot: -12 },
  rightArm: { forward: -18, bend: 14 },
  leftArm: { forward: 18, bend: 22 },
};
export const stroll: Pose = {
  lean: 2,
  twist: -6,
  rightLeg: { forward: -14, bend: 10, foot: -10 },
  leftLeg: { forward: 16, bend: 5, foot: 8 },
  rightArm: { forward: 16, bend: 22 },
  leftArm: { forward: -14, bend: 14 },
};
export const standing: Pose = {
  lean: 2,
  rightLeg: { out: 7 },
  leftLeg: { out: 7 },
  rightArm: { out: 12, bend: 14 },
  leftArm: { out: 12, bend: 14 },
};
/**
 * Both sides carry equal numbers, since `out` and `inward` are measured from the body's middle and
 * not toward one fixed side.
 */
export const handsOnHips: Pose = {
  lean: -2,
  rightLeg: { out: 9 },
  leftLeg: { out: 9 },
  rightArm: { out: 42, forward: -12, bend: 40, inward: 92 },
  leftArm: { out: 42, forward: -12, bend: 40, inward: 92 },
};
/** Arms around the neighbours' shoulders. */
export const linked: Pose = {
  lean: 1,
  rightLeg: { out: 5 },
  leftLeg: { out: 5 },
  rightArm: { out: 74, forward: -30, bend: 12, inward: -10 },
  leftArm: { out: 74, forward: -30, bend: 12, inward: -10 },
};
/**
 * Pairs with `windUp`: the right leg goes from 46 behind to 54 in front while its knee opens from
 * 78 to 8, and `lean` and `twist` change sign. Adjust the two together to keep the kick
 * believable.
 */
export const shoot: Pose = {
  lean: -12,
  twist: -28,
  rightLeg: { forward: 54, bend: 8, foot: -38 },
  leftLeg: { forward: -4, bend: 16 },
  rightArm: { forward: -42, bend: 20, out: 32 },
  leftArm: { forward: 34, bend: 30, out: 66 },
};
export const windUp: Pose = {
  lean: 12,
  twist: 30,
  rightLeg: { forward: -46, bend: 78, foot: -40, out: 8 },
  leftLeg: { forward: 16, bend: 22, foot: 4 },
  rightArm: { forward: 34, bend: 40, out: 24 },
  leftArm: { forward: -22, bend: 26, out: 74 },
};
export const dribble: Pose = {
  lean: 14,
  twist: 10,
  rightLeg: { forward: 42, bend: 34, foot: -12 },
  leftLeg: { forward: -18, bend: 30, foot: -22 },
  rightArm: { forward: -30, bend: 62, out: 26 },
  leftArm: { forward: 24, bend: 70, out: 34, inward: 20 },
};
export const keeper: Pose = {
  lean: 22,
  rightLeg: { forward: 34, bend: 52, out: 22, foot: 18 },
  leftLeg: { forward: 34, bend: 52, out: 22, foot: 18 },
  rightArm: { forward: 30, bend: 58, out: 48, inward: 20 },
  leftArm: { forward: 30, bend: 58, out: 48, inward: 20 },
};
export const cheer: Pose = {
  lean: -8,
  nod: -14,
  rightLeg: { out: 11, forward: 4 },
  leftLeg: { out: 11, forward: -4 },
  rightArm: { out: 32, forward: 165, bend: 10 },
  leftArm: { out: 32, forward: 165, bend: 10 },
};
/**
 * The jump comes from `lift`; at 0 the same trailing legs would no longer read as being in the
 * air.
 */
export const header: Pose = {
  lean: -6,
  nod: 10,
  rightLeg: { forward: -18, bend: 62, foot: -40 },
  leftLeg: { forward: -8, bend: 34, foot: -40 },
  rightArm: { forward: 40, bend: 62, out: 46 },
  leftArm: { forward: 34, bend: 62, out: 50 },
  lift: 0.42,
};
export const lunge: Pose = {
  lean: 2,
  rightLeg: { forward: 78, bend: 82, foot: 4 },
  leftLeg: { forward: -28, bend: 42, foot: -52 },
  rightArm: { out: 40, forward: -10, bend: 40, inward: 88 },
  leftArm: { out: 40, forward: -10, bend: 40, inward: 88 },
};
/**
 * The left leg carries the weight. The right arm goes back on the side of the folded leg, where
 * the foot is, and the left one goes out sideways.
 */
export const quadStretch: Pose = {
  lean: 2,
  rightLeg: { forward: -4, bend: 138, foot: -50 },
  leftLeg: { forward: 2, bend: 3 },
  rightArm: { forward: -32, bend: 6, out: 6 },
  leftArm: { out: 80, forward: 10, bend: 6 },
};
export const toeTouch: Pose = {
  lean: 96,
  nod: 10,
  rightLeg: { forward: 4, bend: 2, out: 3 },
  leftLeg: { forward: 4, bend: 2, out: 3 },
  rightArm: { forward: -18, bend: 4, out: 4 },
  leftArm: { forward: -18, bend: 4, out: 4 },
};
/**
 * Bends through `side` instead of `lean`, with the right arm overhead and the left one down. The
 * bend shows from the front, so a shot has to turn the figure to face the camera.
 */
export const sideBend: Pose = {
  side: 26,
  rightLeg: { out: 16 },
  leftLeg: { out: 16 },
  rightArm: { out: 22, forward: 172, bend: 10, inward: 60 },
  leftArm: { out: 18, forward: 0, bend: 10 },
};
export const throwing: Pose = {
  lean: -8,
  nod: -4,
  rightLeg: { forward: 18, bend: 10, foot: 6 },
  leftLeg: { forward: -22, bend: 14, foot: -24 },
  rightArm: { forward: 176, bend: 28, out: 10, inward: 14 },
  leftArm: { forward: 176, bend: 28, out: 10, inward: 14 },
};
export const juggle: Pose = {
  lean: -4,
  nod: 22,
  rightLeg: { forward: 62, bend: 44, foot: -8 },
  leftLeg: { forward: -2, bend: 12 },
  rightArm: { forward: -14, bend: 34, out: 48 },
  leftArm: { forward: 22, bend: 40, out: 52 },
};
