/*
 * Describes pitch equipment as data: positions and bounds are numbers, while shapes and paints are
 * shader expressions kept as text, with values written in through `float` and `vector`. `onPitch`
 * completes a shot around such things with light, backdrop, lamps and floor. `goal` hands back its
 * nets apart from its things, so the caller has to pass on both.
 */
import type { LampGroup, Light, Net, Shot, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import { night } from './lights';

/**
 * Serves as both the scale and the resting height: at `height` 0 the centre is 0.11 above the
 * ground, so `height` measures the gap beneath the ball.
 */
const BALL = 0.11;
export const ORANGE: Vector = [0.95, 0.19, 0.015];
export const NAVY: Vector = [0.025, 0.05, 0.13];
export const CHALK: Vector = [0.8, 0.82, 0.85];
export const CHARCOAL: Vector = [0.03, 0.034, 0.04];

const GREEN: Vector = [0.045, 0.13, 0.05];

export const ball = (x: number, z: number, turned: Vector = [0.5, 0.4, 0.2], height = 0): Thing => ({
  at: [x, BALL + height, z],
  turned,
  size: BALL,
  parts: [{ shape: 'footballShape(p)', paint: 'football(p, vec3(0.05, 0.055, 0.065))' }],
});

export const marker = (x: number, z: number, color = ORANGE, size = 1): Thing => ({
  at: [x, 0, z],
  size,
  bounds: { centre: [0, 0.03, 0], radius: 0.12 },
  parts: [{ shape: 'markerCone(p)', paint: `translucent(${vector(color)}, 0.35, 0.3)` }],
});

/**
 * The product of the two steps is 1 only for `p.y` from 0.15 to 0.21, which gives a pale band
 * there and leaves `color` elsewhere.
 */
export const cone = (x: number, z: number, color = ORANGE): Thing => ({
  at: [x, 0, z],
  bounds: { centre: [0, 0.18, 0], radius: 0.25 },
  parts: [
    {
      shape: 'tallCone(p)',
      paint: `translucent(mix(${vector(color)}, vec3(0.8), step(0.15, p.y) * step(p.y, 0.21)), 0.35, 0.2)`,
    },
  ],
});

export const cornerFlag = (x: number, z: number, wind = 0, turned = 0): Thing => ({
  at: [x, 0, z],
  turned: [0, turned, 0],
  bounds: { centre: [0.15, 0.75, 0], radius: 0.85 },
  parts: [
    { shape: 'rod(p, vec3(0, 0, 0), vec3(0, 1.5, 0), 0.016, 0.016)', paint: 'plain(vec3(0.8), 0.4)' },
    { shape: `flagCloth(p, ${float(wind)})`, paint: `translucent(${vector(ORANGE)}, 0.1, 0.5)` },
  ],
});

export const dummy = (x: number, z: number, color = ORANGE, turned = 0): Thing => ({
  at: [x, 0, z],
  turned: [0, turned, 0],
  bounds: { centre: [0, 0.95, 0], radius: 1 },
  parts: [{ shape: 'dummy(p)', paint: `translucent(${vector(color)}, 0.4, 0.3)` }],
});

/**
 * The bounds follow `height`, since a fixed sphere could cut off a tall hurdle: 0.3 gives a centre
 * at 0.15 and a radius of 0.51.
 */
export const hurdle = (x: number, z: number, height = 0.3, turned = 0, color = ORANGE): Thing => ({
  at: [x, 0, z],
  turned: [0, turned, 0],
  bounds: { centre: [0, height / 2, 0], radius: 0.36 + height / 2 },
  parts: [{ shape: `hurdle(p, ${float(height)})`, paint: `plain(${vector(color)}, 0.4)` }],
});

const LEATHER = {
  orange: [ORANGE, CHALK],
  white: [CHALK, ORANGE],
  black: [CHARCOAL, ORANGE],
  blue: [[0.03, 0.12, 0.4], CHALK],
} as const;
export type Leather = keyof typeof LEATHER;

/** A boot on the pitch; `size` 0.1 makes it 28 cm long. */
export const boot = (at: Vector, turned: Vector, color: Leather, size = 0.1): Thing => {
  const [leather, accent] = LEATHER[color].map(vector);
  return {
    at,
    turned,
    size,
    bounds: { centre: [0, 0.6, 0], radius: 1.6 },
    parts: [
      { shape: 'boot(p)', paint: `bootLeather(p, ${leather}, ${accent})` },
      { shape: 'bootStuds(p)', paint: `plain(${accent} * 0.8, 0.4)` },
    ],
  };
};

export const BOTTLES = { orange: ORANGE, white: CHALK, blue: [0.02, 0.1, 0.35] } as const;

export const bottle = (
  at: Vector,
  color: keyof typeof BOTTLES = 'white',
  size = 0.1,
  turned?: Vector,
): Thing => ({
  at,
  size,
  turned,
  bounds: { centre: [0, 1.05, 0], radius: 1.2 },
  parts: [
    { shape: 'bottle(p)', paint: `translucent(${vector(BOTTLES[color])}, 0.6, 0.35)` },
    { shape: 'bottleCap(p)', paint: `plain(${vector(color === 'white' ? ORANGE : CHARCOAL)}, 0.5)` },
  ],
});

/** The goal at the far (1) or near (-1) end of the pitch. */
export const goal = (end: 1 | -1, z = 52.5, mesh = 0.14): { things: Thing[]; nets: Net[] } => {
  // A side panel runs 2 away from the pitch; `end` flips the direction, so at the default `z` it
  // spans 52.5 to 54.5 or the negatives.
  const side = (sign: 1 | -1): Net => ({
    corner: [sign * 3.72, 2.45, end * z],
    across: [0, 0, end * 2],
    down: [0, -2.45, 0],
    mesh,
  });
  // The roof net drops 0.05 over a depth of 0.9, and the back panel starts on that edge at 2.4 and
  // slopes out another 1.1. That sums to the side panels' depth of 2, so these numbers have to
  // change together.
  return {
    things: [
      {
        at: [0, 0, end * z],
        turned: end === 1 ? undefined : [0, Math.PI, 0],
        bounds: { centre: [0, 1.25, 0.8], radius: 4.2 },
        parts: [
          { shape: 'goalFrame(p)', paint: 'plain(vec3(0.85), 0.5)' },
          { shape: 'goalStays(p)', paint: 'plain(vec3(0.25), 0.4)' },
        ],
      },
    ],
    nets: [
      side(1),
      side(-1),
      { corner: [-3.72, 2.45, end * z], across: [7.44, 0, 0], down: [0, -0.05, end * 0.9], mesh },
      {
        corner: [-3.72, 2.4, end * (z + 0.9)],
        across: [7.44, 0, 0],
        down: [0, -2.4, end * 1.1],
        mesh,
      },
    ],
  };
};

type OnPitch = Partial<Shot> &
  Pick<Shot, 'eye' | 'look'> & { green?: Vector; isTraining?: boolean; paint?: string };

const fourMasts: LampGroup[] = [-0.42, 0.42, 2.6, -2.6].map((bearing) => ({ bearing, height: 0.38 }));

/** On a pitch of 105 by 68 m whose middle is the origin; its length lies along z. */
export const onPitch = ({ green = GREEN, isTraining, paint = '', ...shot }: OnPitch): Shot => {
  const light: Light = shot.light ?? night;
  // Fields in `shot` replace the defaults above the spread, but `floor` comes after it, so extra
  // markings go in through `paint` as complete shader statements. Outside training the ground
  // darkens beyond 38 and 57 from the middle, 4 and 4.5 past the lines. The last line dims `paint`
  // too: the factor is 1.25 below the eye and about 0.78 at 30 away.
  return {
    light,
    backdrop: isTraining ? 'trees(eye, ray, 0.085)' : 'stands(eye, ray)',
    wall: isTraining ? undefined : 'toStands(eye, ray)',
    lamps: fourMasts,
    unit: 0.6,
    floorColor: [0.03, 0.07, 0.03],
    ...shot,
    floor: `color = pitch(p, ${vector(green)});
  ${isTraining ? '' : 'color = mix(color, vec3(0.022, 0.032, 0.046), smoothstep(0.0, 0.2, max(abs(p.x) - 38.0, abs(p.y) - 57.0)));'}
  ${paint}
  color *= 0.5 + 0.75 * exp(-dot(p - EYE.xz, p - EYE.xz) / 900.0);`,
  };
};
