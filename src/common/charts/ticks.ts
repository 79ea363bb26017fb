const STEPS = [1, 2, 2.5, 5, 10];
/** The axis gets about this many lines. */
const TARGET_COUNT = 5;

/**
 * Returns round numbers from 0 up to `top` for the lines of a value axis. If all `values` are whole, so are they.
 */
export const ticksUpTo = (top: number, values: readonly number[]) => {
  if (!(top > 0)) {
    return [0];
  }
  const rough = top / TARGET_COUNT;
  const magnitude = 10 ** Math.floor(Math.log10(rough));
  const step = magnitude * (STEPS.find((candidate) => candidate * magnitude >= rough) ?? 10);
  const areWhole = values.every(Number.isInteger);
  return Array.from({ length: Math.floor(top / step + 1e-9) + 1 }, (_, index) =>
    Number((index * step).toPrecision(12)),
  ).filter((tick) => !areWhole || Number.isInteger(tick));
};
