/*
 * Composes still-life food scenes and groups them by nutrition topic. Each scene takes a
 * Variation, builds its things with the food helpers and hands them to onTable, which fills in
 * camera, light and floor; whatever the scene passes itself wins. The things are evaluated before
 * onTable runs, so numbers a helper takes from v are drawn before those for table and camera, and
 * reordering such calls changes the picture. Shapes and paints are shader expressions in text,
 * written around a local point p.
 */
import type { Light, Shot, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import {
  apple,
  avocado,
  BEANS,
  BLUEBERRIES,
  banana,
  bananas,
  bowl,
  bread,
  CASHEWS,
  CHICKPEAS,
  cup,
  egg,
  eggHalf,
  flask,
  friedEgg,
  GREEN_APPLE,
  heap,
  inBowl,
  JUICE,
  LENTILS,
  leaf,
  MILK,
  NUTS,
  OATS,
  orange,
  pasta,
  plate,
  potato,
  RAISINS,
  RICE,
  SWEETS,
  salmon,
  slice,
  strawberry,
  thing,
  things,
  toast,
  tomato,
  WATER,
  WHITE_BREAD,
} from './food';
import { night } from './lights';
import type { Variation } from './variationOf';

/**
 * Keeps every field of night that is not replaced here. Table shots all refer to this one object
 * unless they pass their own light, so it must not be changed through a Shot.
 */
const indoors: Light = {
  ...night,
  key: { from: [-0.6, 0.95, -0.35], color: [1.55, 1.5, 1.45] },
  back: { from: [0.8, 0.55, 0.8], color: [2.3, 0.95, 0.38] },
  ambient: [0.085, 0.09, 0.105],
  fog: [0.028, 0.036, 0.055],
  sun: { from: [0.5, 0, 1], color: [0.25, 0.085, 0.03] },
  fogReach: 30,
};

/**
 * Only things is required, since onTable supplies the rest. isSlate steers onTable and does not
 * end up in the Shot.
 */
type OnTable = Partial<Shot> & Pick<Shot, 'things'> & { isSlate?: boolean };

/**
 * The default for isSlate is worked out only when the caller leaves it out, so a scene that sets
 * it takes one number fewer from v and shifts the draws that follow. Floor, floor colour and
 * mirror must all follow this one flag.
 */
const onTable = (v: Variation, { isSlate = v.next() > 0.45, ...shot }: OnTable): Shot => {
  // Shifts the eye sideways while look stays put, which turns the view around the table. The
  // spread of shot comes last, so a scene's own look or lens replaces the values here.
  const side = v.between(-1.6, 1.6);
  return {
    eye: [side, v.between(2.6, 4.2), -5.4],
    look: [0, 0.42, 0],
    lens: 2.1,
    light: indoors,
    backdrop: `blurred(eye, ray, ${float(v.between(0, 40))})`,
    floor: isSlate
      ? 'color = slate(p, vec3(0.045, 0.055, 0.07));'
      : 'color = boards(p, vec3(0.15, 0.075, 0.035));',
    floorColor: isSlate ? [0.03, 0.035, 0.045] : [0.1, 0.05, 0.025],
    mirror: isSlate ? 0.5 : 0,
    unit: 1,
    ...shot,
  };
};

type Draw = (v: Variation) => Shot;

/**
 * Scatters count things around from, all at its height. Depth gets 0.7 of the width: size 0.45
 * reaches 0.45 sideways but 0.315 in z. make runs right after its position is drawn, so its own
 * draws fall between two positions.
 */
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

/**
 * In the last scene spread makes five pieces: index 1 and 3 become strawberries, while 0, 2 and 4
 * become dark spheres centred at height 0.72 + 0.15 = 0.87.
 */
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
          paint: 'translucent(vec3(0.86, 0.84, 0.8), 0.5, 0.4)',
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

/**
 * Heights are set by hand, so resizing a plate, a bowl or a lower potato means adjusting what lies
 * on it. The four breads step by 0.32 and stand at x -0.5, -0.18, 0.14 and 0.46.
 */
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

/**
 * The pan is a difference of two drums: smoothMax with the negated inner drum hollows out the
 * outer one, and min joins the handle. In the bowl scene four eggs at 0.68 to 0.7 carry a fifth at
 * 1.0, and index * 1.3 turns each differently. The cast is needed because map sees the nested
 * literal as number[][].
 */
const eggs: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        eggHalf([-0.4, 0, -0.2], [0, 0.3, 0]),
        eggHalf([0.42, 0, 0.05], [0, -0.5, 0]),
        egg([0, 0, 0.75], [0, 0.8, 0]),
        egg([-0.95, 0, 0.55], [0, -0.4, 0]),
      ],
      lens: 2.8,
      look: [-0.1, 0.3, 0],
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

/**
 * The oil bottle is one Thing whose three parts share local coordinates, so glass, oil and cap
 * move together when its position changes.
 */
const fats: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        avocado([-0.75, 0, -0.15], [0, 0.5, 0], true),
        avocado([0.85, 0, 0.2], [0, 2.5, 0], false),
        slice([0.15, 0.05, -0.95], [0, 0.3, 0], 'lemon'),
      ],
      lens: 2.5,
      look: [0, 0.3, 0],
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
              paint: 'translucent(vec3(0.72, 0.5, 0.03), 0.7, 0.6)',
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

/**
 * In the last scene the orange is written out as a sphere, because it has to lie in the bowl at
 * 0.6 and orange is called here without a height. Centre and radius are both 0.42, so the given
 * point is its lowest one.
 */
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
          'translucent(vec3(0.24, 0.13, 0.045) * (0.8 + 0.4 * noise(p.xy * 40.0)), 0.05, 0.2)',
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

/**
 * look is raised to 1.12 and lens lowered from 2.1 to 1.75 to frame the flask, the same pair as in
 * the water scene with a flask.
 */
const milk: Draw[] = [
  (v) =>
    onTable(v, {
      isSlate: true,
      things: [cup([0.6, 0, -0.2], 1.5, 1.2, MILK), flask([-0.55, 0, 0.35], MILK)],
      bounces: 4,
      look: [0, 1.12, 0],
      lens: 1.75,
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

/**
 * Subtracting noise from the flat ellipsoid pushes its surface outwards unevenly, which roughens
 * the red layer on the toast. The last bowl copies RAISINS and overrides size and colours, so
 * changes to its other fields reach both bowls.
 */
const simpleCarbs: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        things(
          [
            { shape: 'jar(p)', paint: 'glass(vec3(0.98, 0.86, 0.6), 0.85)' },
            {
              shape: 'drum(p - vec3(0, 0.5, 0), 0.41, 0.44, 0.1)',
              paint: 'translucent(vec3(0.85, 0.32, 0.015), 0.8, 0.7)',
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
          'translucent(vec3(0.5, 0.02, 0.03), 0.9, 0.4)',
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

/**
 * p.y is mixed into the grain coordinates because p.xz alone would run the same pattern straight
 * down the sides as streaks.
 */
const BAR =
  'box(p - vec3(0, 0.2, 0), vec3(0.85, 0.19, 0.32), 0.06) + 0.03 * grain(p.xz * 7.0 + p.y * 5.0, 1.4, 2.0).x';
/**
 * Without the brackets 0.7 would scale only the grain term. Scaling the whole distance leaves the
 * surface in place, as zero stays zero, but gives a ray marcher shorter steps, which makes up for
 * the distortion the grain adds. The paint repeats 1.4 and 2.0 and nearly the same y ratio (5 / 7
 * = 0.71 against 0.7), so change both together. The box's half diagonal is about 0.93, which the
 * radius of 1.05 has to cover.
 */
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

/**
 * Glass, drink and cap share one origin, so at moves the whole bottle. The colour becomes part of
 * the shader text. The bounding sphere spans y from -0.2 to 2.3, and parts added later must stay
 * within it.
 */
const sportsBottle = (at: Vector, color: Vector): Thing =>
  things(
    [
      { shape: 'bottle(p)', paint: 'glass(vec3(0.92, 0.96, 1), 0.75)' },
      {
        shape: 'drum(p - vec3(0, 0.68, 0), 0.31, 0.6, 0.08)',
        paint: `translucent(${vector(color)}, 0.6, 0.7)`,
      },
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

/**
 * The box is built around p itself, so at is the cube's centre, not its base. With a half edge of
 * 0.16, callers pass y 0.16 to rest it on the table; 0 would sink it halfway.
 */
const ice = (at: Vector, turned: Vector) =>
  thing('box(p, vec3(0.16, 0.16, 0.16), 0.04)', 'translucent(vec3(0.42, 0.55, 0.64), 0.9, 0.7)', at, {
    turned,
  });

/**
 * All of these scenes set isSlate, so the reflecting floor is certain and no number is drawn for
 * it.
 */
const waters: Draw[] = [
  (v) =>
    onTable(v, {
      isSlate: true,
      things: [
        cup([0, 0, 0], 1.6, 1.2, WATER),
        slice([0.95, 0.05, -0.35], [0, 0, 0], 'lemon'),
        ice([-0.85, 0.16, -0.3], [0, 0.5, 0]),
        ice([-0.55, 0.16, -0.65], [0, 1, 0]),
      ],
      bounces: 5,
      look: [0, 0.7, 0],
    }),
  (v) =>
    onTable(v, {
      isSlate: true,
      things: [
        cup([0.7, 0, -0.2], 1.5, 1.1, WATER),
        flask([-0.5, 0, 0.35], WATER),
        slice([-0.45, 0.05, -0.75], [0, 0, 0], 'lemon'),
      ],
      bounces: 5,
      look: [0, 1.12, 0],
      lens: 1.75,
    }),
  (v) =>
    onTable(v, {
      isSlate: true,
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

/**
 * In the second scene the food lies on the rice at 0.62 to 0.8, so those heights depend on how
 * high RICE fills the bowl.
 */
const general: Draw[] = [
  (v) =>
    onTable(v, {
      things: [
        plate(v, 1.7),
        heap(RICE, [-0.6, 0.14, 0.2], 0.65),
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

/**
 * satisfies checks that each value is a list of draws but keeps the exact keys in the type, so a
 * misspelled lookup fails to compile, which a Record<string, Draw[]> annotation would let through.
 * The lists hold from one to six scenes, so an index must be taken from the list's own length.
 */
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
