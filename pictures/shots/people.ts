/*
 * Builds kits in two stages: the first call settles `areWomen`, drawing from `v` only when that
 * argument is left out, and kits made afterwards share it. Because `more` is spread last, its
 * fields replace the random looks.
 */
import type { Kit } from '../studio/figure';
import type { Vector } from '../vector';
import type { Variation } from './variationOf';

const SKINS: [Vector, ...Vector[]] = [
  [0.42, 0.2, 0.11],
  [0.5, 0.27, 0.17],
  [0.16, 0.07, 0.04],
  [0.28, 0.13, 0.07],
  [0.55, 0.32, 0.22],
];
const HAIRS: [Vector, ...Vector[]] = [
  [0.035, 0.022, 0.015],
  [0.015, 0.012, 0.012],
  [0.12, 0.055, 0.02],
  [0.28, 0.16, 0.06],
];

/** Returns a function that gives each person different looks. */
export const people =
  (v: Variation, areWomen = v.next() > 0.5) =>
  (shirt: Vector, more: Kit = {}): Kit => ({
    shirt,
    skin: v.pick(SKINS),
    hair: v.pick(HAIRS),
    hairStyle: areWomen ? v.pick(['tail', 'bun', 'tail']) : v.pick(['short', 'short', 'curls']),
    isSlim: areWomen,
    ...more,
  });
