import type { Tap } from '@/platform/controls/tapBlocker';

const DOUBLE_TAP_MS = 400;
/** The two taps of a double tap may be this far apart, in density-independent pixels. */
const MAX_DISTANCE = 40;

let lastTap: Tap = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let isDoubleTapBlocked = false;

/** Call this when a tap puts something new under the user's finger: a scene, a layer or a button's next step. */
export const blockDoubleTap = () => {
  isDoubleTapBlocked = true;
};

/**
 * Returns true for a tap to ignore: the second of a double tap whose first tap has put something new under the
 * finger. Call this exactly once for each tap.
 */
export const isStrayTap = (tap: Tap) => {
  const isStray =
    isDoubleTapBlocked &&
    tap.at - lastTap.at < DOUBLE_TAP_MS &&
    Math.hypot(tap.x - lastTap.x, tap.y - lastTap.y) < MAX_DISTANCE;
  isDoubleTapBlocked &&= isStray;
  lastTap = tap;
  return isStray;
};
