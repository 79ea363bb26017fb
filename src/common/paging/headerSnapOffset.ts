/** A collapsed header opens fully only if the user pulls it down by more than this many points. */
const OPENING_DISTANCE = 30;

/**
 * The offset to which the content scrolls when the user lets go: 0 for the open header, `travel` for the collapsed
 * one, or undefined to leave the content where it is.
 */
export const headerSnapOffset = (offset: number, travel: number, isCollapsing: boolean) => {
  if (offset > travel) return undefined;
  if (isCollapsing) return offset > 0 ? travel : undefined;
  return offset < travel - OPENING_DISTANCE ? 0 : travel;
};
