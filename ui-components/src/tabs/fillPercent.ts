/** A full bar keeps the same space at both ends. */
const FULL = 98.5;

/** How much of a progress bar's width is filled. */
export const fillPercent = (progressPercent: number) =>
  Math.min(FULL, Math.max(0, Math.round(progressPercent)));
