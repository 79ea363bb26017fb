import type { Light, Part, Shot, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import { night } from './lights';
import type { Variation } from './vary';

const indoors: Light = {
  ...night,
  key: { from: [-0.6, 0.95, -0.35], color: [1.55, 1.5, 1.45] },
  back: { from: [0.8, 0.55, 0.8], color: [2.3, 0.95, 0.38] },
  ambient: [0.085, 0.09, 0.105],
  fog: [0.028, 0.036, 0.055],
  sun: { from: [0.5, 0, 1], color: [0.25, 0.085, 0.03] },
  fogReach: 30,
};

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

const things = (parts: readonly Part[], at: Vector, more: Partial<Thing> = {}): Thing => ({
  at,
  parts,
  ...more,
});

const WHITE = 'ceramic(vec3(0.72, 0.73, 0.75))';
const DARK = 'ceramic(vec3(0.05, 0.06, 0.075))';
const CLAY = 'ceramic(vec3(0.3, 0.13, 0.07))';
const dish = (v: Variation) => v.pick([WHITE, WHITE, DARK, CLAY]);

const plate = (v: Variation, radius = 1.35, at: Vector = [0, 0, 0]) =>
  thing(`plate(p, ${float(radius)})`, dish(v), at);

const bowl = (v: Variation, radius: number, at: Vector, filling: Part, paint = dish(v)): Thing =>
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

type Grain = { size: number; longer?: number; one: Vector; other: Vector; seed?: number };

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

const inBowl = (v: Variation, grain: Grain, at: Vector = [0, 0, 0], radius = 1.1) =>
  bowl(v, radius, at, heaped(grain, radius * 0.955, 0.2, radius * 0.7));

const RICE: Grain = { size: 0.1, longer: 2.6, one: [0.8, 0.78, 0.7], other: [0.72, 0.68, 0.58] };
const OATS: Grain = { size: 0.14, longer: 1.5, one: [0.7, 0.52, 0.3], other: [0.55, 0.36, 0.17] };
const LENTILS: Grain = { size: 0.11, one: [0.5, 0.16, 0.04], other: [0.32, 0.11, 0.035] };
const BEANS: Grain = { size: 0.26, longer: 1.7, one: [0.3, 0.03, 0.02], other: [0.18, 0.02, 0.015] };
const CHICKPEAS: Grain = { size: 0.22, longer: 1.1, one: [0.75, 0.5, 0.22], other: [0.62, 0.37, 0.14] };
const NUTS: Grain = { size: 0.27, longer: 1.7, one: [0.45, 0.2, 0.07], other: [0.3, 0.12, 0.04] };
const CASHEWS: Grain = { size: 0.26, longer: 1.8, one: [0.78, 0.58, 0.32], other: [0.65, 0.44, 0.2] };
const BLUEBERRIES: Grain = { size: 0.25, one: [0.03, 0.045, 0.16], other: [0.07, 0.07, 0.2] };
const RAISINS: Grain = { size: 0.17, longer: 1.5, one: [0.09, 0.025, 0.02], other: [0.17, 0.06, 0.03] };
const SWEETS: Grain = { size: 0.26, longer: 1.2, one: [0.85, 0.25, 0.02], other: [0.75, 0.03, 0.06] };

const apple = (at: Vector, color: Vector = [0.5, 0.02, 0.02], turned: Vector = [0.1, 0, 0.12]) =>
  things(
    [
      { shape: 'apple(p)', paint: `appleSkin(p, ${vector(color)})` },
      { shape: 'stem(p, 0.62, 0.9)', paint: 'plain(vec3(0.12, 0.06, 0.02), 0.1)' },
    ],
    at,
    { turned, bounds: { centre: [0, 0.45, 0], radius: 0.6 } },
  );
const GREEN_APPLE: Vector = [0.25, 0.42, 0.03];

const banana = (at: Vector, turned: Vector) =>
  thing('banana(p)', 'bananaSkin(p)', at, { turned, bounds: { centre: [0, 0.17, -0.15], radius: 1.05 } });
/** A bunch that meets at its stalk. */
const bananas = (x: number, z: number, turn: number) =>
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

const orange = (x: number, z: number) =>
  thing('sphere(p - vec3(0, 0.42, 0), 0.42)', 'orangeSkin(p)', [x, 0, z], {
    bounds: { centre: [0, 0.42, 0], radius: 0.5 },
  });
const slice = (at: Vector, turned: Vector, kind: 'orange' | 'lemon' | 'kiwi') => {
  const flesh = kind === 'orange' ? 'vec3(0.95, 0.36, 0.02)' : 'vec3(0.9, 0.72, 0.1)';
  return thing(
    `drum(p, ${kind === 'kiwi' ? 0.38 : 0.45}, 0.05, 0.02)`,
    kind === 'kiwi' ? 'kiwi(p)' : `citrus(p, ${flesh})`,
    at,
    { turned, bounds: { centre: [0, 0, 0], radius: 0.5 } },
  );
};

const strawberry = (at: Vector, turned: Vector = [0, 0, 0]) =>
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

const avocado = (at: Vector, turned: Vector, hasStone: boolean) =>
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

const egg = (at: Vector, turned: Vector = [0, 0, 0], color: Vector = [0.72, 0.42, 0.25]) =>
  thing('egg(p)', `fleshy(${vector(color)}, 0.35, 0.3)`, at, {
    turned,
    bounds: { centre: [0, 0.28, 0], radius: 0.42 },
  });
const eggHalf = (at: Vector, turned: Vector = [0, 0, 0]) =>
  thing('eggHalf(p)', 'eggCut(p, normal)', at, { turned, bounds: { centre: [0, 0.2, 0], radius: 0.42 } });
const friedEgg = (at: Vector, turn = 0) =>
  things(
    [
      { shape: 'friedEgg(p)', paint: 'fleshy(vec3(0.88, 0.86, 0.8), 0.5, 0.35)' },
      {
        shape: 'ellipsoid(p - vec3(0.05, 0.1, 0.03), vec3(0.21, 0.14, 0.21))',
        paint: 'fleshy(vec3(0.98, 0.42, 0.015), 0.85, 0.4)',
      },
    ],
    at,
    { turned: [0, turn, 0], bounds: { centre: [0, 0.1, 0], radius: 0.85 } },
  );

const WHOLEMEAL: Vector = [0.45, 0.26, 0.12];
const WHITE_BREAD: Vector = [0.82, 0.68, 0.46];
const bread = (at: Vector, turned: Vector, inside = WHOLEMEAL) =>
  thing('breadSlice(p)', `crumb(p, normal, ${vector(inside)})`, at, {
    turned,
    bounds: { centre: [0, 0.55, 0], radius: 0.85 },
  });
/** Lying flat. */
const toast = (x: number, y: number, z: number, turn: number, inside = WHOLEMEAL) =>
  bread([x + 0.5 * Math.sin(turn), y + 0.09, z + 0.5 * Math.cos(turn)], [Math.PI / 2, turn, 0], inside);

const leaf = (at: Vector, turned: Vector) =>
  thing('leaf(p, 0.35)', 'leafSkin(p)', at, { turned, bounds: { centre: [0, 0.1, 0], radius: 0.6 } });

const cup = (at: Vector, height: number, filled: number, drink: Vector, soft = 0.4): Thing =>
  things(
    [
      { shape: `drinkingGlass(p, ${float(height)})`, paint: 'glass(vec3(0.94, 0.97, 1), 0.93)' },
      {
        shape: `drum(p - vec3(0, ${float(filled / 2 + 0.05)}, 0), 0.33 + 0.05 * (p.y / ${float(height)}), ${float(filled / 2)}, 0.03)`,
        paint:
          drink[0] < 0
            ? 'glass(vec3(0.66, 0.88, 1.0), 0.92)'
            : `fleshy(${vector(drink)}, 0.6, ${float(soft)})`,
      },
    ],
    at,
    { bounds: { centre: [0, height / 2, 0], radius: height / 2 + 0.3 } },
  );
/** Drawn as a clear liquid. */
const WATER: Vector = [-1, 0, 0];
const MILK: Vector = [0.86, 0.85, 0.82];
const JUICE: Vector = [0.95, 0.4, 0.03];

const tomato = (at: Vector, size = 0.3) =>
  thing(
    `ellipsoid(p - vec3(0, ${float(size * 0.9)}, 0), vec3(${float(size)}, ${float(size * 0.9)}, ${float(size)}))`,
    'fleshy(vec3(0.72, 0.045, 0.015), 0.85, 0.2)',
    at,
    { bounds: { centre: [0, size, 0], radius: size * 1.2 } },
  );

const potato = (at: Vector, turned: Vector) =>
  thing(
    'ellipsoid(p - vec3(0, 0.3, 0), vec3(0.55, 0.31, 0.36)) + 0.02 * noise(p.xz * 4.0 + p.y * 3.0)',
    'fleshy(vec3(0.55, 0.33, 0.14) * (0.8 + 0.4 * noise(p.xz * 9.0 + p.y * 13.0)), 0.15, 0.2)',
    at,
    { turned, bounds: { centre: [0, 0.3, 0], radius: 0.68 } },
  );

const salmon = (at: Vector, turned: Vector = [0, 0, 0]) =>
  thing('fillet(p)', 'salmon(p, normal)', at, { turned, bounds: { centre: [0, 0.2, 0], radius: 1.1 } });

const pasta = (v: Variation, at: Vector) => {
  const seed = float(v.between(0, 6));
  return thing(`pastaNest(p, ${seed})`, `pastaSkin(p, ${seed})`, at, {
    bounds: { centre: [0, 0.2, 0], radius: 1.25 },
  });
};

const onTable = (v: Variation, shot: Partial<Shot> & Pick<Shot, 'things'>): Shot => {
  const side = v.between(-1.6, 1.6);
  const isDark = v.next() > 0.45;
  return {
    eye: [side, v.between(2.6, 4.2), -5.4],
    look: [0, 0.42, 0],
    lens: 2.1,
    light: indoors,
    backdrop: `blurred(eye, ray, ${float(v.between(0, 40))})`,
    floor: isDark
      ? 'color = slate(p, vec3(0.045, 0.055, 0.07));'
      : 'color = boards(p, vec3(0.15, 0.075, 0.035));',
    floorColor: isDark ? [0.03, 0.035, 0.045] : [0.1, 0.05, 0.025],
    mirror: isDark ? 0.5 : 0,
    unit: 1,
    ...shot,
  };
};

type Draw = (v: Variation) => Shot;

const spread = (
  v: Variation,
  count: number,
  from: Vector,
  size: number,
  make: (at: Vector, index: number) => Thing,
) =>
  Array.from({ length: count }, (_, index) =>
    make([from[0] + v.between(-size, size), from[1], from[2] + v.between(-size, size) * 0.7], index),
  );

const breakfasts: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, OATS),
        strawberry([-0.35, 0.86, 0.1], [0.5, 0, 1]),
        strawberry([0.05, 0.9, -0.2], [1.2, 1, 0.4]),
        slice([0.42, 0.98, 0.15], [0.4, 0, -0.2], 'kiwi'),
        cup([1.75, 0, 0.9], 1.5, 1.1, JUICE),
      ],
      bounces: 3,
    }),
  (v) =>
    onTable(v, {
      things: [
        thing('pancakes(p, 5.0)', 'pancake(p, normal)', [0, 0.1, 0]),
        plate(v),
        strawberry([0.1, 0.92, -0.1], [0.4, 0, 0.9]),
        strawberry([-0.3, 0.92, 0.15], [1, 2, 0]),
        cup([1.9, 0, 0.7], 1.5, 1.15, MILK),
      ],
      bounces: 3,
    }),
  (v) =>
    onTable(v, {
      things: [
        plate(v, 1.5),
        toast(-0.1, 0.12, 0.1, 0.5),
        friedEgg([-0.12, 0.32, 0.05], 1),
        avocado([1.1, 0, -0.9], [0, 2.4, 0], true),
        tomato([-1.45, 0, -0.75]),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        bowl(v, 1.1, [0, 0, 0], {
          shape: 'drum(p - vec3(0, 0.75, 0), 0.96, 0.05, 0.03)',
          paint: 'fleshy(vec3(0.86, 0.84, 0.8), 0.5, 0.4)',
        }),
        ...spread(v, 5, [0, 0.72, 0], 0.45, (at, index) =>
          index % 2
            ? strawberry(at, [v.next() * 2, v.next() * 3, 0.8])
            : thing('sphere(p - vec3(0, 0.15, 0), 0.14)', 'plain(vec3(0.03, 0.045, 0.16), 0.3)', at),
        ),
        inBowl(v, OATS, [1.8, 0, 1.2], 0.7),
      ],
    }),
];

const complexCarbs: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        plate(v, 1.6),
        pasta(v, [0, 0.12, 0]),
        tomato([0.35, 0.5, -0.3], 0.17),
        tomato([-0.3, 0.52, -0.1], 0.17),
        leaf([0.02, 0.6, 0.05], [0, 0.6, 0.2]),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, RICE),
        leaf([0.1, 0.95, 0], [0, 1, 0.1]),
        slice([1.5, 0.05, -0.6], [0, 0.3, 0], 'lemon'),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [0, 1, 2, 3]
        .map((index) => bread([index * 0.32 - 0.5, 0, index * 0.22], [-0.18, 0.9, 0]))
        .concat(toast(0.9, 0, -1, 0.6)),
    }),
  (v) =>
    onTable(v, {
      things: [
        potato([-0.6, 0, 0], [0, 0.4, 0]),
        potato([0.5, 0, 0.3], [0, -0.5, 0]),
        potato([0.05, 0.42, 0.25], [0, 0.1, 0.1]),
        potato([0.2, 0, -0.65], [0, 1.2, 0]),
        potato([-1.3, 0, 0.7], [0, 2, 0]),
      ],
    }),
  (v) => onTable(v, { things: [inBowl(v, OATS), ...bananas(1.5, 0.3, 0.7)] }),
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, { size: 0.075, one: [0.72, 0.52, 0.28], other: [0.5, 0.16, 0.08] }),
        avocado([1.45, 0, -0.5], [0, 2.1, 0], false),
        tomato([-1.35, 0, -0.6]),
      ],
    }),
];

const eggs: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        eggHalf([-0.4, 0, -0.2], [0, 0.3, 0]),
        eggHalf([0.42, 0, 0.05], [0, -0.5, 0]),
        egg([0, 0, 0.75], [0, 0.8, 0]),
        egg([-0.95, 0, 0.55], [0, -0.4, 0]),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        thing(
          'min(smoothMax(drum(p - vec3(0, 0.2, 0), 1.35, 0.2, 0.05), -drum(p - vec3(0, 0.35, 0), 1.27, 0.25, 0.05), 0.03), rod(p, vec3(1.35, 0.3, 0), vec3(3.4, 0.55, 0), 0.1, 0.13))',
          'plain(vec3(0.03, 0.033, 0.038), 0.55)',
          [0, 0, 0],
          { turned: [0, -0.35, 0] },
        ),
        friedEgg([-0.42, 0.1, 0.15]),
        friedEgg([0.5, 0.1, -0.2], 2),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        bowl(v, 1.25, [0, 0, 0], {
          shape: 'drum(p - vec3(0, 0.6, 0), 1.05, 0.1, 0.05)',
          paint: 'plain(vec3(0.05), 0.1)',
        }),
        ...[
          [-0.48, 0.68, -0.25],
          [0.3, 0.68, -0.4],
          [0.55, 0.7, 0.3],
          [-0.2, 0.7, 0.45],
          [0.02, 1.0, -0.02],
        ].map((at, index) =>
          egg(at as unknown as Vector, [0, index * 1.3, 0], index % 2 ? [0.82, 0.72, 0.6] : undefined),
        ),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        plate(v),
        toast(-0.2, 0.12, 0, 0.3),
        eggHalf([-0.35, 0.3, -0.1], [0, 1, 0]),
        eggHalf([0.15, 0.3, 0.2], [0, 2.4, 0]),
        leaf([0.7, 0.2, -0.4], [0, 0.8, 0]),
      ],
    }),
];

const fats: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        avocado([-0.5, 0, -0.1], [0, 0.5, 0], true),
        avocado([0.55, 0, 0.25], [0, 2.5, 0], false),
        slice([0.2, 0.05, -0.9], [0, 0.3, 0], 'lemon'),
      ],
    }),
  (v) => onTable(v, { things: [inBowl(v, NUTS), inBowl(v, CASHEWS, [1.75, 0, 0.9], 0.75)] }),
  (v) =>
    onTable(v, {
      things: [
        plate(v, 1.5),
        salmon([0, 0.14, 0], [0, 0.25, 0]),
        slice([0.75, 0.22, -0.55], [0.2, 0, 0], 'lemon'),
        leaf([-0.85, 0.2, -0.45], [0, 0.5, 0]),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        things(
          [
            { shape: 'oilBottle(p)', paint: 'glass(vec3(0.9, 0.82, 0.3), 0.8)' },
            {
              shape: 'drum(p - vec3(0, 0.72, 0), 0.31, 0.66, 0.1)',
              paint: 'fleshy(vec3(0.72, 0.5, 0.03), 0.7, 0.6)',
            },
            { shape: 'drum(p - vec3(0, 2.42, 0), 0.13, 0.14, 0.03)', paint: 'plain(vec3(0.03), 0.4)' },
          ],
          [-0.55, 0, 0.3],
        ),
        avocado([0.75, 0, -0.25], [0, 0.6, 0], true),
        inBowl(
          v,
          { size: 0.2, longer: 1.3, one: [0.14, 0.2, 0.03], other: [0.07, 0.035, 0.05] },
          [1.2, 0, 1.3],
          0.65,
        ),
      ],
      bounces: 3,
      look: [0, 0.9, 0],
    }),
];

const fruits: Draw[] = [
  (v) => onTable(v, { things: [...bananas(-0.4, 0.4, 0.2), apple([0.85, 0, -0.35])] }),
  (v) =>
    onTable(v, {
      things: [
        orange(-0.5, 0.3),
        orange(0.4, 0.6),
        slice([0.35, 0.42, -0.35], [-1.25, 0.2, 0], 'orange'),
        slice([-0.55, 0.05, -0.75], [0, 0.3, 0], 'orange'),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        apple([-0.55, 0, 0]),
        apple([0.45, 0, 0.25], GREEN_APPLE),
        apple([0.1, 0, -0.85], [0.55, 0.05, 0.02]),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, BLUEBERRIES),
        strawberry([1.4, 0, -0.5], [0, 0, 1.3]),
        strawberry([1.1, 0, -0.95], [1.3, 0.5, 0]),
        strawberry([-1.35, 0, -0.6], [0, 1, 1.3]),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        slice([-0.5, 0.05, -0.35], [0, 0, 0], 'kiwi'),
        slice([0.3, 0.05, -0.55], [0.05, 1, 0.1], 'kiwi'),
        slice([0.05, 0.4, 0.15], [-1.2, 0.2, 0], 'kiwi'),
        thing(
          'ellipsoid(p - vec3(0, 0.36, 0), vec3(0.46, 0.36, 0.37))',
          'fleshy(vec3(0.24, 0.13, 0.045) * (0.8 + 0.4 * noise(p.xy * 40.0)), 0.05, 0.2)',
          [-0.6, 0, 0.75],
        ),
        orange(0.8, 0.7),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        bowl(v, 1.25, [0, 0, 0], {
          shape: 'drum(p - vec3(0, 0.6, 0), 1.05, 0.1, 0.05)',
          paint: 'plain(vec3(0.05), 0.1)',
        }),
        apple([-0.45, 0.6, -0.25]),
        apple([0.35, 0.62, 0.4], GREEN_APPLE),
        thing('sphere(p - vec3(0, 0.42, 0), 0.42)', 'orangeSkin(p)', [0.45, 0.6, -0.35]),
        banana([-0.3, 1.05, 0.35], [0.2, 0.4, 0.15]),
      ],
    }),
];

const legumes: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, LENTILS),
        inBowl(v, CHICKPEAS, [1.8, 0, 1.1], 0.75),
        leaf([0.1, 0.93, 0], [0, 0.6, 0.1]),
      ],
    }),
  (v) => onTable(v, { things: [inBowl(v, BEANS), inBowl(v, LENTILS, [-1.8, 0, 1], 0.75)] }),
];

const milk: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        cup([0.5, 0, -0.1], 1.6, 1.25, MILK, 0.6),
        things(
          [
            {
              shape:
                'smoothMin(drum(p - vec3(0, 0.95, 0), 0.48, 0.95, 0.14), drum(p - vec3(0, 2.15, 0), 0.25, 0.35, 0.05), 0.35)',
              paint: 'glass(vec3(0.94, 0.97, 1), 0.9)',
            },
            {
              shape: 'drum(p - vec3(0, 0.88, 0), 0.44, 0.84, 0.12)',
              paint: 'fleshy(vec3(0.86, 0.85, 0.82), 0.5, 0.6)',
            },
          ],
          [-0.6, 0, 0.35],
        ),
      ],
      bounces: 4,
      look: [0, 0.95, 0],
    }),
];

const proteins: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        plate(v, 1.6),
        salmon([-0.15, 0.14, 0.2], [0, 0.25, 0]),
        eggHalf([0.65, 0.16, -0.6], [0, 1, 0]),
        leaf([-0.85, 0.2, -0.55], [0, 0.5, 0]),
        leaf([-0.55, 0.22, -0.75], [0, 1.3, 0]),
        tomato([0.1, 0.14, -0.9], 0.2),
      ],
    }),
];

const simpleCarbs: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        things(
          [
            { shape: 'jar(p)', paint: 'glass(vec3(0.98, 0.86, 0.6), 0.85)' },
            {
              shape: 'drum(p - vec3(0, 0.5, 0), 0.41, 0.44, 0.1)',
              paint: 'fleshy(vec3(0.85, 0.32, 0.015), 0.8, 0.7)',
            },
          ],
          [0.65, 0, 0.3],
        ),
        toast(-0.6, 0, -0.2, 0.4, WHITE_BREAD),
        toast(-0.45, 0.18, -0.05, 0.9, WHITE_BREAD),
      ],
      bounces: 3,
    }),
  (v) => onTable(v, { things: [inBowl(v, SWEETS), ...bananas(1.55, 0.3, 0.7)] }),
  (v) =>
    onTable(v, {
      things: [
        plate(v, 1.4),
        toast(0, 0.12, 0, 0.35, WHITE_BREAD),
        thing(
          'ellipsoid(p, vec3(0.42, 0.05, 0.38)) - 0.02 * noise(p.xz * 6.0)',
          'fleshy(vec3(0.5, 0.02, 0.03), 0.9, 0.4)',
          [0, 0.32, 0],
        ),
        strawberry([0.9, 0.1, -0.6], [0, 0, 1.3]),
        cup([1.95, 0, 0.9], 1.4, 1.05, JUICE),
      ],
      bounces: 3,
    }),
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, RAISINS),
        inBowl(
          v,
          { ...RAISINS, size: 0.3, one: [0.6, 0.24, 0.03], other: [0.75, 0.34, 0.05] },
          [1.75, 0, 0.9],
          0.75,
        ),
      ],
    }),
];

const BAR =
  'box(p - vec3(0, 0.2, 0), vec3(0.85, 0.19, 0.32), 0.06) + 0.03 * grain(p.xz * 7.0 + p.y * 5.0, 1.4, 2.0).x';
const bar = (at: Vector, turned: Vector) =>
  thing(
    `(${BAR}) * 0.7`,
    'grains(p + p.yyy * 0.7, 0.14, 1.4, 2.0, vec3(0.62, 0.4, 0.18), vec3(0.3, 0.1, 0.035))',
    at,
    { turned, bounds: { centre: [0, 0.2, 0], radius: 1.05 } },
  );

const snacks: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        bar([-0.1, 0, 0.3], [0, 0.4, 0]),
        bar([0.15, 0, -0.55], [0, 0.25, 0]),
        inBowl(v, NUTS, [1.65, 0, 0.9], 0.7),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, { ...NUTS, one: [0.62, 0.42, 0.2], other: [0.16, 0.04, 0.03] }),
        apple([1.5, 0, -0.3], GREEN_APPLE),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [apple([-0.8, 0, 0.1]), bar([0.55, 0, -0.3], [0, -0.35, 0]), ...bananas(0.4, 0.8, 0.1)],
    }),
];

const sportsBottle = (at: Vector, color: Vector): Thing =>
  things(
    [
      { shape: 'bottle(p)', paint: 'glass(vec3(0.92, 0.96, 1), 0.75)' },
      { shape: 'drum(p - vec3(0, 0.68, 0), 0.31, 0.6, 0.08)', paint: `fleshy(${vector(color)}, 0.6, 0.7)` },
      { shape: 'bottleCap(p)', paint: 'plain(vec3(0.03, 0.034, 0.04), 0.5)' },
    ],
    at,
    { bounds: { centre: [0, 1.05, 0], radius: 1.25 } },
  );

const sportsDrinks: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        sportsBottle([-0.35, 0, 0], [0.95, 0.27, 0.015]),
        sportsBottle([0.65, 0, 0.5], [0.04, 0.3, 0.75]),
        slice([0.45, 0.05, -0.75], [0, 0, 0], 'orange'),
      ],
      bounces: 4,
      look: [0, 0.95, 0],
    }),
];

const ice = (at: Vector, turned: Vector) =>
  thing('box(p, vec3(0.16, 0.16, 0.16), 0.04)', 'fleshy(vec3(0.42, 0.55, 0.64), 0.9, 0.7)', at, { turned });

const waters: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        cup([0, 0, 0], 1.6, 1.2, WATER),
        slice([0.95, 0.05, -0.35], [0, 0, 0], 'lemon'),
        ice([-0.85, 0.16, -0.3], [0, 0.5, 0]),
        ice([-0.55, 0.16, -0.65], [0, 1, 0]),
      ],
      bounces: 5,
      look: [0, 0.8, 0],
    }),
  (v) =>
    onTable(v, {
      things: [
        cup([0.75, 0, -0.15], 1.5, 1.1, WATER),
        things(
          [
            {
              shape:
                'smoothMin(drum(p - vec3(0, 0.95, 0), 0.48, 0.95, 0.14), drum(p - vec3(0, 2.15, 0), 0.25, 0.35, 0.05), 0.35)',
              paint: 'glass(vec3(0.92, 0.97, 1), 0.92)',
            },
            {
              shape: 'drum(p - vec3(0, 0.84, 0), 0.43, 0.8, 0.12)',
              paint: 'glass(vec3(0.66, 0.88, 1.0), 0.92)',
            },
          ],
          [-0.5, 0, 0.35],
        ),
      ],
      bounces: 5,
      look: [0, 0.95, 0],
    }),
  (v) =>
    onTable(v, {
      things: [
        sportsBottle([0, 0, 0], [0.3, 0.55, 0.7]),
        ice([0.75, 0.16, -0.4], [0, 0.5, 0]),
        ice([0.95, 0.16, 0], [0, 1.2, 0]),
        slice([-0.8, 0.05, -0.4], [0, 0, 0], 'lemon'),
      ],
      bounces: 4,
      look: [0, 0.95, 0],
    }),
];

const general: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        plate(v, 1.7),
        heapOn(RICE, [-0.6, 0.14, 0.2], 0.65),
        salmon([0.45, 0.14, 0.25], [0, 0.4, 0]),
        leaf([0.1, 0.2, -0.7], [0, 0.4, 0]),
        leaf([-0.25, 0.22, -0.85], [0, -0.4, 0]),
        tomato([0.65, 0.14, -0.75], 0.2),
      ],
    }),
  (v) =>
    onTable(v, {
      things: [
        inBowl(v, RICE),
        avocado([0.35, 0.62, -0.2], [0.2, 0.8, 0], false),
        eggHalf([-0.4, 0.75, -0.2], [0.2, 1, 0]),
        tomato([-0.15, 0.8, 0.4], 0.2),
        cup([1.9, 0, 0.9], 1.4, 1.0, WATER),
      ],
      bounces: 4,
    }),
  (v) =>
    onTable(v, {
      things: [
        apple([-1.3, 0, 0.5]),
        ...bananas(-0.1, 0.9, 0.15),
        avocado([0.2, 0, -0.65], [0, 0.6, 0], true),
        egg([1.15, 0, -0.3], [0, 0.6, 0]),
        bread([1.2, 0, 0.6], [-0.2, 0.6, 0]),
      ],
    }),
];

function heapOn(grain: Grain, at: Vector, radius: number) {
  return things([heaped(grain, radius, radius * 0.55)], at, {
    bounds: { centre: [0, 0, 0], radius: radius * 1.15 },
  });
}

export const foodDraws = {
  NutritionBreakfast: breakfasts,
  NutritionComplexCarbs: complexCarbs,
  NutritionEggs: eggs,
  NutritionFatsFoods: fats,
  NutritionFruit: fruits,
  NutritionGeneral: general,
  NutritionLegumes: legumes,
  NutritionMilk: milk,
  NutritionProteinFoods: proteins,
  NutritionSimpleCarbs: simpleCarbs,
  NutritionSnacks: snacks,
  NutritionSportsDrink: sportsDrinks,
  NutritionWater: waters,
} satisfies Record<string, Draw[]>;
