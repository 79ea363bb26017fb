// Jest makes access to globals slow, so modules with loops over seconds take functions out of `Math` first.
const { imul } = Math;

/** Returns the next random number from 0 to 1. */
export type Random = () => number;

const hash = (value: number) => {
  let mix = imul(value ^ (value >>> 16), 0x45d9f3b);
  mix = imul(mix ^ (mix >>> 16), 0x45d9f3b);
  return mix ^ (mix >>> 16);
};

/** Creates a generator that returns the same numbers whenever it gets the same seeds. */
export const seededRandom = (...seeds: number[]): Random => {
  let state = seeds.reduce((seed, part) => hash(seed + imul(part, 0x9e3779b1) + 1), 1);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mix = imul(state ^ (state >>> 15), 1 | state);
    mix = (mix + imul(mix ^ (mix >>> 7), 61 | mix)) ^ mix;
    return ((mix ^ (mix >>> 14)) >>> 0) / 4_294_967_296;
  };
};

export const between = (random: Random, from: number, to: number) => from + random() * (to - from);

export const oneOf = <Entries extends readonly [unknown, ...unknown[]]>(
  random: Random,
  entries: Entries,
): Entries[number] => entries[Math.floor(random() * entries.length)] ?? entries[0];
