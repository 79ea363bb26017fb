import type { Part, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import type { Variation } from './variationOf';

/** Something on the table, in decimetres. */
export const thing = (
  shape: string,
  paint: string,
  at: Vector = [0, 0, 0],
  more: Partial<Thing> = {},
): Thing => ({
  at,
  parts: [{ shape, paint }],
  ...more,
});

export const things = (parts: readonly Part[], at: Vector, more: Partial<Thing> = {}): Thing => ({
  at,
  parts,
  ...more,
});

const WHITE = 'ceramic(vec3(0.72, 0.73, 0.75))';
const DARK = 'ceramic(vec3(0.05, 0.06, 0.075))';
const CLAY = 'ceramic(vec3(0.3, 0.13, 0.07))';
const dish = (v: Variation) => v.pick([WHITE, WHITE, DARK, CLAY]);

export const plate = (v: Variation, radius = 1.35, at: Vector = [0, 0, 0]) =>
  thing(`plate(p, ${float(radius)})`, dish(v), at);

export const bowl = (v: Variation, radius: number, at: Vector, filling: Part, paint = dish(v)): Thing =>
  things(
    [
      { shape: `bowl(p, ${float(radius)})`, paint },
      {
        ...filling,
        shape: `max(${filling.shape}, sphere(p - vec3(0, ${float(radius * 0.92)}, 0), ${float(radius - 0.02)}))`,
      },
    ],
    at,
    { bounds: { centre: [0, radius * 0.6, 0], radius: radius * 1.25 } },
  );

export type Grain = { size: number; longer?: number; one: Vector; other: Vector; seed?: number };

/** A heap of grains with its top at `at`. */
const heaped = (
  { size, longer = 1, one, other, seed = 1 }: Grain,
  radius: number,
  height: number,
  base = 0,
): Part => {
  const place = base ? `p - vec3(0, ${float(base)}, 0)` : 'p';
  const kind = `${float(size)}, ${float(longer)}, ${float(seed)}`;
  return {
    shape: `heap(${place}, ${float(radius)}, ${float(height)}, ${kind})`,
    paint: `grains(p, ${kind}, ${vector(one)}, ${vector(other)})`,
  };
};

export const inBowl = (v: Variation, grain: Grain, at: Vector = [0, 0, 0], radius = 1.1) =>
  bowl(v, radius, at, heaped(grain, radius * 0.955, 0.2, radius * 0.7));

/** A heap of grains without a bowl. */
export const heap = (grain: Grain, at: Vector, radius: number) =>
  things([heaped(grain, radius, radius * 0.55)], at, {
    bounds: { centre: [0, 0, 0], radius: radius * 1.15 },
  });

export const RICE: Grain = { size: 0.1, longer: 2.6, one: [0.8, 0.78, 0.7], other: [0.72, 0.68, 0.58] };
export const OATS: Grain = { size: 0.14, longer: 1.5, one: [0.7, 0.52, 0.3], other: [0.55, 0.36, 0.17] };
export const LENTILS: Grain = { size: 0.11, one: [0.5, 0.16, 0.04], other: [0.32, 0.11, 0.035] };
export const BEANS: Grain = { size: 0.26, longer: 1.7, one: [0.3, 0.03, 0.02], other: [0.18, 0.02, 0.015] };
export const CHICKPEAS: Grain = {
  size: 0.22,
  longer: 1.1,
  one: [0.75, 0.5, 0.22],
  other: [0.62, 0.37, 0.14],
};
export const NUTS: Grain = { size: 0.27, longer: 1.7, one: [0.45, 0.2, 0.07], other: [0.3, 0.12, 0.04] };
export const CASHEWS: Grain = { size: 0.26, longer: 1.8, one: [0.78, 0.58, 0.32], other: [0.65, 0.44, 0.2] };
export const BLUEBERRIES: Grain = { size: 0.25, one: [0.03, 0.045, 0.16], other: [0.07, 0.07, 0.2] };
export const RAISINS: Grain = {
  size: 0.17,
  longer: 1.5,
  one: [0.09, 0.025, 0.02],
  other: [0.17, 0.06, 0.03],
};
export const SWEETS: Grain = { size: 0.26, longer: 1.2, one: [0.85, 0.25, 0.02], other: [0.75, 0.03, 0.06] };

export const apple = (at: Vector, color: Vector = [0.5, 0.02, 0.02], turned: Vector = [0.1, 0, 0.12]) =>
  things(
    [
      { shape: 'apple(p)', paint: `appleSkin(p, ${vector(color)})` },
      { shape: 'stem(p, 0.62, 0.9)', paint: 'plain(vec3(0.12, 0.06, 0.02), 0.1)' },
    ],
    at,
    { turned, bounds: { centre: [0, 0.45, 0], radius: 0.6 } },
  );
export const GREEN_APPLE: Vector = [0.25, 0.42, 0.03];

export const banana = (at: Vector, turned: Vector) =>
  thing('banana(p)', 'bananaSkin(p)', at, { turned, bounds: { centre: [0, 0.17, -0.15], radius: 1.05 } });
/** A bunch that meets at its stalk. */
export const bananas = (x: number, z: number, turn: number) =>
  [0, 1, 2].map((index) => {
    const angle = turn - 0.3 + index * 0.3;
    const [stalkX, stalkZ] = [0.79, -0.33];
    return banana(
      [
        x - stalkX * Math.cos(angle) - stalkZ * Math.sin(angle) + 0.55,
        index * 0.06,
        z + stalkX * Math.sin(angle) - stalkZ * Math.cos(angle),
      ],
      [0, angle, 0],
    );
  });

export const orange = (x: number, z: number) =>
  thing('sphere(p - vec3(0, 0.42, 0), 0.42)', 'orangeSkin(p)', [x, 0, z], {
    bounds: { centre: [0, 0.42, 0], radius: 0.5 },
  });
export const slice = (at: Vector, turned: Vector, kind: 'orange' | 'lemon' | 'kiwi') => {
  const flesh = kind === 'orange' ? 'vec3(0.95, 0.36, 0.02)' : 'vec3(0.9, 0.72, 0.1)';
  return thing(
    `drum(p, ${kind === 'kiwi' ? 0.38 : 0.45}, 0.05, 0.02)`,
    kind === 'kiwi' ? 'kiwi(p)' : `citrus(p, ${flesh})`,
    at,
    { turned, bounds: { centre: [0, 0, 0], radius: 0.5 } },
  );
};

export const strawberry = (at: Vector, turned: Vector = [0, 0, 0]) =>
  things(
    [
      { shape: 'berry(p)', paint: 'berrySkin(p)' },
      {
        shape: 'max(abs(p.y - 0.45) - 0.015, length(p.xz) - 0.09 - 0.05 * cos(atan(p.z, p.x) * 5.0)) * 0.7',
        paint: 'plain(vec3(0.08, 0.26, 0.03), 0.2)',
      },
    ],
    at,
    { turned, bounds: { centre: [0, 0.24, 0], radius: 0.32 } },
  );

export const avocado = (at: Vector, turned: Vector, hasStone: boolean) =>
  things(
    [
      { shape: 'avocadoHalf(p)', paint: 'avocadoFlesh(p, normal)' },
      ...(hasStone
        ? [{ shape: 'sphere(p - vec3(-0.06, 0.42, 0), 0.19)', paint: 'plain(vec3(0.22, 0.085, 0.03), 0.5)' }]
        : []),
    ],
    at,
    { turned, bounds: { centre: [0.1, 0.3, 0], radius: 0.75 } },
  );

export const egg = (at: Vector, turned: Vector = [0, 0, 0], color: Vector = [0.72, 0.42, 0.25]) =>
  thing('egg(p)', `translucent(${vector(color)}, 0.35, 0.3)`, at, {
    turned,
    bounds: { centre: [0, 0.28, 0], radius: 0.42 },
  });
export const eggHalf = (at: Vector, turned: Vector = [0, 0, 0]) =>
  thing('eggHalf(p)', 'eggCut(p, normal)', at, { turned, bounds: { centre: [0, 0.2, 0], radius: 0.42 } });
export const friedEgg = (at: Vector, turn = 0) =>
  things(
    [
      { shape: 'friedEgg(p)', paint: 'translucent(vec3(0.88, 0.86, 0.8), 0.5, 0.35)' },
      {
        shape: 'ellipsoid(p - vec3(0.05, 0.1, 0.03), vec3(0.21, 0.14, 0.21))',
        paint: 'translucent(vec3(0.98, 0.42, 0.015), 0.85, 0.4)',
      },
    ],
    at,
    { turned: [0, turn, 0], bounds: { centre: [0, 0.1, 0], radius: 0.85 } },
  );

const WHOLEMEAL: Vector = [0.45, 0.26, 0.12];
export const WHITE_BREAD: Vector = [0.82, 0.68, 0.46];
export const bread = (at: Vector, turned: Vector, inside = WHOLEMEAL) =>
  thing('breadSlice(p)', `crumb(p, normal, ${vector(inside)})`, at, {
    turned,
    bounds: { centre: [0, 0.55, 0], radius: 0.85 },
  });
/** A slice of bread that lies flat. */
export const toast = (x: number, y: number, z: number, turn: number, inside = WHOLEMEAL) =>
  bread([x + 0.5 * Math.sin(turn), y + 0.09, z + 0.5 * Math.cos(turn)], [Math.PI / 2, turn, 0], inside);

export const leaf = (at: Vector, turned: Vector) =>
  thing('leaf(p, 0.35)', 'leafSkin(p)', at, { turned, bounds: { centre: [0, 0.1, 0], radius: 0.6 } });

export const WATER = 'glass(vec3(0.66, 0.88, 1.0), 0.92)';
export const MILK = 'translucent(vec3(0.86, 0.85, 0.82), 0.6, 0.6)';
export const JUICE = 'translucent(vec3(0.95, 0.4, 0.03), 0.6, 0.4)';
const CLEAR = 'glass(vec3(0.94, 0.97, 1), 0.93)';

export const cup = (at: Vector, height: number, filled: number, drink: string): Thing =>
  things(
    [
      { shape: `drinkingGlass(p, ${float(height)})`, paint: CLEAR },
      {
        shape: `drum(p - vec3(0, ${float(filled / 2 + 0.05)}, 0), 0.33 + 0.05 * (p.y / ${float(height)}), ${float(filled / 2)}, 0.03)`,
        paint: drink,
      },
    ],
    at,
    { bounds: { centre: [0, height / 2, 0], radius: height / 2 + 0.3 } },
  );

export const flask = (at: Vector, drink: string): Thing =>
  things(
    [
      { shape: 'milkBottle(p)', paint: CLEAR },
      { shape: 'drum(p - vec3(0, 0.86, 0), 0.435, 0.82, 0.12)', paint: drink },
    ],
    at,
    { bounds: { centre: [0, 1.25, 0], radius: 1.4 } },
  );

export const tomato = (at: Vector, size = 0.3) =>
  thing(
    `ellipsoid(p - vec3(0, ${float(size * 0.9)}, 0), vec3(${float(size)}, ${float(size * 0.9)}, ${float(size)}))`,
    'translucent(vec3(0.72, 0.045, 0.015), 0.85, 0.2)',
    at,
    { bounds: { centre: [0, size, 0], radius: size * 1.2 } },
  );

export const potato = (at: Vector, turned: Vector) =>
  thing(
    'ellipsoid(p - vec3(0, 0.3, 0), vec3(0.55, 0.31, 0.36)) + 0.02 * noise(p.xz * 4.0 + p.y * 3.0)',
    'translucent(vec3(0.55, 0.33, 0.14) * (0.8 + 0.4 * noise(p.xz * 9.0 + p.y * 13.0)), 0.15, 0.2)',
    at,
    { turned, bounds: { centre: [0, 0.3, 0], radius: 0.68 } },
  );

export const salmon = (at: Vector, turned: Vector = [0, 0, 0]) =>
  thing('fillet(p)', 'salmon(p, normal)', at, { turned, bounds: { centre: [0, 0.2, 0], radius: 1.1 } });

export const pasta = (v: Variation, at: Vector) => {
  const seed = float(v.between(0, 6));
  return thing(`pastaNest(p, ${seed})`, `pastaSkin(p, ${seed})`, at, {
    bounds: { centre: [0, 0.2, 0], radius: 1.25 },
  });
};
