/** A header that the user pulls open opens fully only if more of it than this has appeared, in points. */
const TOLERANCE = 30;

/**
 * The offset to which the content scrolls when the user lets go: 0 for the open header, `travel` for the collapsed
 * one, or undefined to leave the content where it is.
 */
export const headerSnapOffset = (offset: number, travel: number, isCollapsing: boolean) => {
  if (offset > travel) return undefined;
  if (isCollapsing) return offset > 0 ? travel : undefined;
  return offset < travel - TOLERANCE ? 0 : travel;
};
