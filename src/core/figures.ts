/** Halves go up, also below zero. */
export const round = (value: number, digits = 0) => {
  const factor = 10 ** digits;
  return Math.round(value * factor) / factor;
};

/** How far a bar reaches beside that of the best, in whole percents. */
export const percentOf = (value = 0, best = 0) =>
  best > 0 ? Math.min(100, Math.max(0, round((100 * value) / best))) : 0;
