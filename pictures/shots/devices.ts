import type { Pose } from '../studio/body';
import { figure, type Kit } from '../studio/figure';
import type { Light, Shot, Thing } from '../studio/Shot';
import { float, vector } from '../studio/toShader';
import type { Vector } from '../vector';
import { blueHour, night } from './lights';
import type { Draw } from './outdoors';
import { people } from './people';
import { ball, CHALK, CHARCOAL, goal, ORANGE, onPitch } from './pitch';
import * as poses from './poses';

const studioLight: Light = {
  ...night,
  key: { from: [-0.6, 0.9, -0.55], color: [1.5, 1.55, 1.65] },
  sun: { from: [0.5, 0, 1], color: [0.22, 0.07, 0.02] },
  ambient: [0.075, 0.09, 0.115],
  fogReach: 34,
};

const GREEN: Vector = [0.02, 1, 0.25];
const RED: Vector = [1, 0.05, 0.01];

/** The pod; `lit` of its four lights are on. */
const pod = (at: Vector, turned: Vector, lit = 4, glow: Vector = ORANGE, size = 1): Thing => ({
  at,
  turned,
  size,
  bounds: { centre: [0, 0.4, 0], radius: 0.46 },
  parts: [{ shape: 'pod(p)', paint: `podFace(p, normal, ${float(lit)}, ${vector(glow)})` }],
});

/** What a phone can show; see `screen`. */
const SCREENS = { heat: 0, bars: 1, rings: 2, days: 3, ranks: 4, wave: 5 } as const;

const phone = (at: Vector, turned: Vector, kind: keyof typeof SCREENS, seed = 1, size = 1): Thing => ({
  at,
  turned,
  size,
  bounds: { centre: [0, 0.75, 0], radius: 0.9 },
  parts: [{ shape: 'phone(p)', paint: `phoneFace(p, normal, ${SCREENS[kind]}, ${float(seed)})` }],
});

const watch = (kind: number, part: number, turned: Vector, at: Vector = [0, 0.62, 0], size = 2): Thing => ({
  at,
  turned,
  size,
  parts: [
    { shape: 'watchCase(p)', paint: `watchFace(p, normal, ${float(kind)}, ${float(part)})` },
    { shape: 'watchStrap(p)', paint: `plain(${vector(CHARCOAL)} * 1.3, 0.25)` },
  ],
});

const onStage = (seed: number, shot: Partial<Shot> & Pick<Shot, 'things'>): Shot => ({
  eye: [-0.5, 1.35, -4.3],
  look: [0, 0.5, 0],
  lens: 2.3,
  light: studioLight,
  backdrop: `blurred(eye, ray, ${float(seed)})`,
  floor: 'color = slate(p, vec3(0.035, 0.044, 0.058));',
  floorColor: [0.025, 0.03, 0.04],
  mirror: 0.8,
  unit: 0.6,
  ...shot,
});

const vest = (at: Vector, turned: Vector = [0, 0, 0]): Thing => ({
  at,
  turned,
  parts: [
    {
      shape: 'vest(p)',
      paint: 'plain(vec3(0.2, 0.225, 0.27) * (0.92 + 0.08 * sin(p.x * 60.0) * sin(p.y * 60.0)), 0.08)',
    },
    { shape: 'podPocket(p)', paint: `plain(vec3(0.035, 0.04, 0.05), 0.15)` },
  ],
});

/** The vest's back with the pod half in its pocket, fully in it or the wrong way round. */
const inVest =
  (height: number, lit: number, glow: Vector, isTurned = false): Draw =>
  () =>
    onStage(7, {
      eye: [-1.1, 2.7, -6.2],
      look: [0, 0.9 + height * 0.64, 0],
      lens: 3,
      things: [
        vest([0, 0.1, 0.3]),
        pod([0, height, isTurned ? -0.06 : -0.04], isTurned ? [0, Math.PI, 0] : [0, 0, 0], lit, glow),
      ],
    });

const docked =
  (lit: number, glow: Vector): Draw =>
  () =>
    onStage(12, {
      things: [
        {
          parts: [
            { shape: 'dock(p)', paint: 'plain(vec3(0.045, 0.05, 0.06), 0.5)' },
            {
              shape:
                'min(rod(p, vec3(0.3, 0.05, 0.1), vec3(1.6, 0.03, 0.9), 0.025, 0.025), rod(p, vec3(1.6, 0.03, 0.9), vec3(3.6, 0.03, 0.6), 0.025, 0.025))',
              paint: 'plain(vec3(0.03), 0.3)',
            },
          ],
        },
        pod([0, 0.13, 0], [0, 0, 0], lit, glow),
      ],
    });

const standing =
  (lit: number, glow: Vector, turn: number, seed: number): Draw =>
  () =>
    onStage(seed, { things: [pod([0, 0, 0], [0, turn, 0], lit, glow, 1.5)], look: [0, 0.62, 0] });

/** The pod beside a phone that shows what it recorded. */
const withPhone =
  (kind: keyof typeof SCREENS, seed: number, turn = 0.28): Draw =>
  () =>
    onStage(seed, {
      eye: [-0.4, 1.3, -4.4],
      look: [0.05, 0.72, 0],
      things: [phone([-0.3, 0, 0.1], [0.06, turn, 0], kind, seed, 0.95), pod([0.62, 0, -0.2], [0, -0.3, 0])],
    });

/** The back of someone who wears the pod. */
const worn: Draw = (v) => {
  const kit: Kit = people(v)(CHALK, { wear: 'podVest' });
  const pose: Pose = v.pick([poses.standing, poses.handsOnHips]);
  return onPitch({
    light: v.pick<Light>([night, blueHour]),
    eye: [v.between(-0.5, 0.5), 1.5, -1.75],
    look: [0, 1.3, 0],
    lens: 1.05,
    things: [figure(pose, kit, { turned: [0, -1.57 + v.between(-0.3, 0.3), 0] })],
    unit: 0.4,
  });
};

const running: Draw = (v) =>
  onPitch({
    light: night,
    eye: [v.between(-0.5, 0.5), 1.15, -2.6],
    look: [0, 1.05, 0],
    lens: 1.05,
    paint:
      'color = mix(color, vec3(1.5, 0.26, 0.01), covered(vec2(p.x - 1.1 * sin(p.y * 0.45), 0), 0.11) * step(0.3, p.y));',
    things: [figure(poses.run, people(v)(CHALK, { wear: 'podVest' }), { turned: [0, -1.3, 0] })],
  });

const onGrass: Draw = (v) =>
  onPitch({
    light: v.pick<Light>([night, blueHour]),
    eye: [-0.1, 0.2, -0.62],
    look: [0.03, 0.075, 0],
    things: [pod([-0.05, 0, 0], [0.1, 0.2, 0], 4, GREEN, 0.17), ball(0.2, 0.16)],
    unit: 0.12,
  });

const wristed =
  (kind: number, part: number, seed: number): Draw =>
  () =>
    onStage(seed, {
      eye: [-0.4, 2.3, -3.6],
      look: [0.02, 0.55, 0],
      things: [watch(kind, part, [0.75, 0.2, 0])],
    });

const talking: Draw = () =>
  onStage(21, {
    look: [0.1, 0.85, 0],
    eye: [-0.6, 1.7, -7.4],
    things: [
      {
        at: [-0.65, 0, 0.35],
        turned: [0, 0.15, 0],
        parts: [
          {
            shape: 'bubble(p, 1.0)',
            paint: `plain(mix(${vector(ORANGE)}, vec3(0.9), smoothstep(0.13, 0.11, length(vec2(abs(abs(p.x) - 0.2) - 0.2, p.y - 1.1))) * step(p.z, -0.05)), 0.4)`,
          },
        ],
      },
      {
        at: [0.95, -0.35, -0.45],
        turned: [0, -0.2, 0],
        size: 0.85,
        parts: [{ shape: 'bubble(p, -1.0)', paint: 'plain(vec3(0.78, 0.8, 0.83), 0.4)' }],
      },
    ],
    floor: undefined,
  });

const letter: Draw = () =>
  onStage(30, {
    look: [0, 0.75, 0],
    eye: [-1.2, 1.6, -5.6],
    things: [
      { turned: [0.08, 0.12, 0], parts: [{ shape: 'envelope(p)', paint: 'envelopeFace(p, normal)' }] },
      phone([1.55, 0, 0.4], [0, -0.35, 0], 'ranks', 3, 0.95),
    ],
  });

const heatMap: Draw = () =>
  onStage(16, {
    eye: [-0.7, 2.2, -4.6],
    look: [0.05, 0.55, 0],
    things: [phone([-0.25, 0, 0.5], [0.75, 0.3, 0], 'heat', 4, 1.35), pod([0.95, 0, -0.25], [0, -0.35, 0])],
  });

/** Where a winger was, painted on the pitch itself. */
const heatOnPitch: Draw = () =>
  onPitch({
    light: { ...night, fogReach: 600 },
    eye: [30, 19, -14],
    look: [2, 0, 24],
    ...goal(1),
    lamps: [-0.75, -0.2].map((bearing) => ({ bearing, height: 0.2 })),
    paint: `color *= 1.5;
  const vec3 SPELLS[7] = vec3[](vec3(16, 14, 8), vec3(13, 26, 8), vec3(20, 36, 6), vec3(1, 19, 9), vec3(4, 4, 9), vec3(3, 38, 7), vec3(-12, 27, 8));
  float much = 0.0;
  for (int index = ZERO; index < 7; index++) {
    vec2 from = (p - SPELLS[index].xy) / SPELLS[index].z;
    much += (index < 3 ? 0.85 : 0.5) * exp(-dot(from, from));
  }
  much *= 0.75 + 0.5 * noise(p * 0.35);
  vec3 warm = heat(clamp(much, 0.0, 1.0)) * 0.8;
  color = mix(color, mix(warm, CHALK, pitchLines(p)), smoothstep(0.06, 0.3, much) * 0.92);`,
  });

const again: Draw = () =>
  onStage(18, {
    look: [0, 0.95, 0],
    eye: [-0.5, 1.5, -5.4],
    things: [
      {
        at: [0, 0.98, 0],
        parts: [
          {
            shape: 'min(turningArrow(p, 1.0), turningArrow(p, -1.0))',
            paint: `plain(${vector(ORANGE)}, 0.5)`,
          },
        ],
      },
    ],
  });

const halt: Draw = () =>
  onStage(19, {
    look: [0, 0.95, 0],
    eye: [-0.5, 1.5, -5.4],
    things: [
      {
        at: [0, 0.95, 0],
        parts: [
          {
            shape:
              'smoothMax(max(max(abs(p.x), abs(p.y)), (abs(p.x) + abs(p.y)) * 0.7071) - 0.85, abs(p.z) - 0.08, 0.04)',
            paint:
              'plain(mix(vec3(0.8), vec3(0.72, 0.02, 0.01), step(max(max(abs(p.x), abs(p.y)), (abs(p.x) + abs(p.y)) * 0.7071), 0.77)), 0.5)',
          },
          {
            shape: 'box(vec3(abs(p.x) - 0.2, p.y, p.z + 0.08), vec3(0.1, 0.36, 0.03), 0.03)',
            paint: 'plain(vec3(0.85), 0.4)',
          },
        ],
      },
    ],
  });

export const deviceDraws = {
  /** All but the first are the pictures of the product support cards. */
  podFirstUse: [
    worn,
    inVest(1.62, 4, GREEN),
    running,
    inVest(2.35, 1, RED),
    withPhone('days', 5),
    docked(2, ORANGE),
    docked(4, GREEN),
    inVest(1.62, 0, ORANGE, true),
  ],
  podHow: [inVest(1.62, 4, GREEN), running, inVest(2.35, 1, RED), withPhone('rings', 8), docked(3, ORANGE)],
  podFeature: [
    standing(4, ORANGE, 0.25, 4),
    heatMap,
    withPhone('wave', 9),
    withPhone('ranks', 11),
    worn,
    withPhone('bars', 14, -0.2),
    withPhone('days', 17),
    onGrass,
    docked(4, GREEN),
  ],
  watchHow: [
    wristed(0, 1, 3),
    wristed(3, 0.7, 6),
    wristed(2, 0.5, 9),
    wristed(1, 0.25, 12),
    wristed(4, 0.85, 15),
  ],
  appDescription: [withPhone('heat', 2)],
  newMaps: [heatMap],
  heatOnPitch: [heatOnPitch],
  contact: [letter],
  questions: [talking],
  again: [again],
  halt: [halt],
  /** These may be mirrored, because they do not show the mark on the pod's face. */
  inUse: [worn, running],
} as const satisfies Record<string, readonly Draw[]>;
