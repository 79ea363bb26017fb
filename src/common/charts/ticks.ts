const STEPS = [1, 2, 2.5, 5, 10];

/** Round numbers from 0 to at most `top`, about `count` of them, for the lines of a value axis. */
export const ticksUpTo = (top: number, count = 5) => {
  if (!(top > 0)) {
    return [0];
  }
  const rough = top / count;
  const magnitude = 10 ** Math.floor(Math.log10(rough));
  const step = magnitude * (STEPS.find((candidate) => candidate * magnitude >= rough) ?? 10);
  return Array.from({ length: Math.floor(top / step + 1e-9) + 1 }, (_, index) =>
    Number((index * step).toPrecision(12)),
  );
};
