/** A full bar keeps as much space at its end as at its start. */
const FULL = 98.5;

/** How much of a progress bar's width is filled. */
export const fillPercent = (progressPercent: number) =>
  Math.min(FULL, Math.max(0, Math.round(progressPercent)));
