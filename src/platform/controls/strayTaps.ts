import type { Tap } from '@/platform/controls/tapGate';

const DOUBLE_TAP_MS = 400;
/** The two taps of a double tap may be this far apart. */
const SAME_PLACE = 40;

let last: Tap = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let hasLedOn = false;

/** To be called when a tap puts something new under the user's finger: a scene, a layer, a button's next step. */
export const leadOn = () => {
  hasLedOn = true;
};

/**
 * Whether to ignore a tap: it is the second of a double tap, and the first has put something new under the finger,
 * which the user has not seen yet. To be called exactly once for each tap.
 */
export const isStrayTap = (tap: Tap) => {
  const isStray =
    hasLedOn && tap.at - last.at < DOUBLE_TAP_MS && Math.hypot(tap.x - last.x, tap.y - last.y) < SAME_PLACE;
  hasLedOn &&= isStray;
  last = tap;
  return isStray;
};
