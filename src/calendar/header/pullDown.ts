export interface Pull {
  /** How far the panel is open, from 0 to 1. */
  position: number;
  /** The direction of the last movement: 1 is down. */
  direction: number;
  /** Milliseconds since the last movement. */
  restedMs: number;
}

/** If a finger rests for this many milliseconds before it is lifted, it has stopped pulling. */
const REST_MS = 500;

/** Whether a released panel opens (1) or closes (0): it follows the pull or, after a rest, goes to the nearer end. */
export const snapPointOf = ({ position, direction, restedMs }: Pull) => {
  const isPulled = direction !== 0 && restedMs < REST_MS;
  return (isPulled ? direction > 0 : position >= 0.5) ? 1 : 0;
};
