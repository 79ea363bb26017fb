/** With this value, a full bar leaves the same space at both ends. */
const MAX_PERCENT = 98.5;

/** Returns how much of a progress bar's width is filled, in percent. */
export const fillPercent = (progressPercent: number) =>
  Math.min(MAX_PERCENT, Math.max(0, Math.round(progressPercent)));
