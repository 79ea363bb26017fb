import type { Tap } from '@/platform/controls/tapGate';

const DOUBLE_TAP_MS = 400;
/** A thumb does not come down twice on the same point. */
const SAME_PLACE = 40;

let last: Tap = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let hasLedOn = false;

/** Called by all that puts something else under the thumb: another scene, a layer, a button's next step. */
export const leadOn = () => {
  hasLedOn = true;
};

/**
 * Asked once for each tap: whether it is the second of a double tap whose first one has led on. It would press
 * something that nobody has seen. Where nothing has changed, as on a stepper, quick taps all count.
 */
export const isStrayTap = (tap: Tap) => {
  const isStray =
    hasLedOn && tap.at - last.at < DOUBLE_TAP_MS && Math.hypot(tap.x - last.x, tap.y - last.y) < SAME_PLACE;
  hasLedOn &&= isStray;
  last = tap;
  return isStray;
};
