/** A full bar leaves the same space at both ends. */
const FULL = 98.5;

/** Returns how much of a progress bar's width is filled, in percent. */
export const fillPercent = (progressPercent: number) =>
  Math.min(FULL, Math.max(0, Math.round(progressPercent)));
