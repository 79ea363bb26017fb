export interface Pull {
  /** From 0, closed, to 1, open. */
  openness: number;
  /** The direction of the last movement: 1 is down. */
  direction: number;
  /** Milliseconds since the last movement. */
  restedMs: number;
}

/** A finger that rests this long before it is lifted has stopped pulling. */
const REST_MS = 500;

/** Where a released panel goes: on in the direction of the pull, or to the nearer end after a rest. */
export const snapPointOf = ({ openness, direction, restedMs }: Pull) => {
  const isPulled = direction !== 0 && restedMs < REST_MS;
  return (isPulled ? direction > 0 : openness >= 0.5) ? 1 : 0;
};
