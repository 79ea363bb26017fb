/** Rounds halves up, also below zero: -2.5 becomes -2. */
export const round = (value: number, digits = 0) => {
  const factor = 10 ** digits;
  return Math.round(value * factor) / factor;
};

/** The length of a bar compared with the best one's, in whole percent. */
export const percentOf = (value = 0, best = 0) =>
  best > 0 ? Math.min(100, Math.max(0, round((100 * value) / best))) : 0;
