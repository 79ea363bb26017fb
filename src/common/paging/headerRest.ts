/** An uncovered header opens fully only when more of it shows than this. */
const TOLERANCE = 30;

/**
 * Where a collapsing header's content goes when the user lets go: 0 with the whole header in view, the
 * header's travel with the collapsed one. Undefined: it stays where it is.
 */
export const headerRest = (offset: number, travel: number, isCollapsing: boolean) => {
  if (offset > travel) return undefined;
  if (isCollapsing) return offset > 0 ? travel : undefined;
  return offset < travel - TOLERANCE ? 0 : travel;
};
