import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { normalize, scale, subtract, type Vector } from '../vector';
import type { Net, Shot, Thing } from './Shot';

export const float = (value: number) => {
  const text = String(Number(value.toFixed(5)));
  return /[.e]/.test(text) ? text : `${text}.0`;
};
export const vector = (values: readonly number[]) => `vec${values.length}(${values.map(float).join(', ')})`;

const shader = (name: string) => readFileSync(join(import.meta.dirname, 'shaders', `${name}.glsl`), 'utf8');
const TOOLS = shader('tools');
const LIBRARY = ['skies', 'floors', 'surfaces', 'shapes', 'food', 'gear', 'devices'].map(shader).join('\n');
const RENDER = shader('render');

const cross = (a: Vector, b: Vector): Vector => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];

/** The axes of the picture: right, up and ahead. */
const view = ({ eye, look, isMirrored }: Shot) => {
  const ahead = normalize(subtract(look, eye));
  const right = normalize(cross([0, 1, 0], ahead));
  return [...scale(right, isMirrored ? -1 : 1), ...cross(ahead, right), ...ahead];
};

const toLocal = ({ at = [0, 0, 0], turned, size = 1 }: Thing) => {
  const moved = `(p - ${vector(at)}) / ${float(size)}`;
  return turned ? `unturned(${moved}, ${vector(turned)})` : moved;
};

/** The number of each thing's first part. */
const numbers = (things: readonly Thing[]) => {
  let next = 0;
  return things.map(({ parts }) => {
    next += parts.length;
    return next - parts.length;
  });
};

const outside = ({ centre, end, radius }: NonNullable<Thing['bounds']>) =>
  end
    ? `rod(p, ${vector(centre)}, ${vector(end)}, ${float(radius)}, ${float(radius)})`
    : `sphere(p - ${vector(centre)}, ${float(radius)})`;

const mapOf = (things: readonly Thing[]) => {
  const first = numbers(things);
  const blocks = things.map((thing, index) => {
    const { size = 1, bounds, parts } = thing;
    const tests = parts.map(({ shape, paint }, part) => {
      const id = float((first[index] ?? 0) + part);
      const test = `distance_ = (${shape}) * ${float(size)}; if (distance_ < nearest.x) nearest = vec2(distance_, ${id});`;
      return paint.includes('glass(') ? `if (passed <= ${id}) { ${test} }` : test;
    });
    const inside = tests.join('\n    ');
    const body = bounds
      ? `distance_ = ${outside(bounds)} * ${float(size)};
    if (distance_ > ${float(bounds.radius * size * 0.2)}) { if (distance_ < nearest.x) nearest = vec2(distance_, BOUNDS); } else {
    ${inside} }`
      : inside;
    return `  {
    vec3 p = ${toLocal(thing)};
    ${body}
  }`;
  });
  return `vec2 map(vec3 p) {
  vec2 nearest = vec2(FAR * 2.0, -1);
  float distance_;
${blocks.join('\n')}
  return nearest;
}`;
};

const paintOf = (things: readonly Thing[]) => {
  const first = numbers(things);
  const blocks = things.map((thing, index) => {
    const start = first[index] ?? 0;
    const choices = thing.parts.map(
      ({ paint }, part) => `if (id < ${float(start + part + 0.5)}) return ${paint};`,
    );
    const normal = thing.turned ? `unturned(normal, ${vector(thing.turned)})` : 'normal';
    return `  if (id < ${float(start + thing.parts.length - 0.5)}) {
    vec3 p = ${toLocal(thing)};
    vec3 normal = ${normal};
    ${choices.join('\n    ')}
  }`;
  });
  return `Surface paint(float id, vec3 p, vec3 normal) {
${blocks.join('\n')}
  return plain(vec3(0.5), 0.0);
}`;
};

const veilOf = ({ corner, across, down, mesh, thread = 0.012 }: Net) => {
  const normal = normalize(cross(across, down));
  const size = [Math.hypot(...across), Math.hypot(...down)];
  return `veil(eye, ray, far, ${vector(corner)}, ${vector(normalize(across))}, ${vector(normalize(down))}, ${vector(normal)}, ${vector(size)}, ${float(mesh)}, ${float(thread)}, light, seen);`;
};

const constantsOf = (shot: Shot, { width, height }: { width: number; height: number }) => {
  const { light, lamps = [], unit = 1 } = shot;
  const groups = lamps.map(({ bearing, height, width = 0.035, lamp = 0.0035 }) => [
    bearing,
    height,
    width,
    lamp,
  ]);
  const constants: [type: string, name: string, value: string][] = [
    ['vec2', 'SIZE', vector([width, height])],
    ['vec3', 'EYE', vector(shot.eye)],
    ['mat3', 'VIEW', `mat3(${view(shot).map(float).join(', ')})`],
    ['float', 'LENS', float(shot.lens ?? 0.95)],
    ['vec3', 'KEY', vector(normalize(light.key.from))],
    ['vec3', 'KEY_COLOR', vector(light.key.color)],
    ['vec3', 'BACK', vector(normalize(light.back.from))],
    ['vec3', 'BACK_COLOR', vector(light.back.color)],
    ['vec3', 'AMBIENT', vector(light.ambient)],
    ['vec3', 'FOG', vector(light.fog)],
    ['vec3', 'SKY', vector(light.sky)],
    ['vec3', 'SUN', vector(normalize(light.sun.from))],
    ['vec3', 'SUN_COLOR', vector(light.sun.color)],
    ['vec3', 'CLOUDS', vector([light.clouds, shot.eye[0] * 3.1, shot.eye[2] * 1.7])],
    ['float', 'SUN_SHADOW', float(light.sunShadow)],
    ['float', 'FOG_REACH', float(light.fogReach)],
    ['vec3', 'FLOOR_COLOR', vector(shot.floorColor ?? [0.03, 0.07, 0.03])],
    ['float', 'UNIT', float(unit)],
    ['float', 'FAR', float(Math.max(160, unit * 40))],
    ['float', 'MIRROR', float(shot.mirror ?? 0)],
    ['float', 'CROWD', float(shot.crowd ?? 1)],
    ['float', 'EXPOSURE', float(shot.exposure ?? 1)],
    ['bool', 'HAS_FLOOR', String(shot.floor !== undefined)],
    ['int', 'BOUNCES', String(shot.bounces ?? (shot.mirror ? 2 : 1))],
    ['int', 'LAMP_COUNT', String(groups.length)],
    [
      'vec4',
      `LAMPS[${groups.length || 1}]`,
      `vec4[](${(groups.length ? groups : [[0, 0, 0, 0]]).map(vector).join(', ')})`,
    ],
  ];
  return constants.map(([type, name, value]) => `const ${type} ${name} = ${value};`).join('\n');
};

/** The fragment shader that draws the shot. */
export const toShader = (shot: Shot, size: { width: number; height: number }) => {
  const things = shot.things ?? [];
  return [
    '#version 300 es',
    TOOLS,
    constantsOf(shot, size),
    // Always 0, but the compiler can't know that, so it does not unroll the loops that begin with it.
    'uniform int ZERO;',
    'uniform bool isSecondPass;',
    'uniform sampler2D firstPass;',
    'float passed = 0.0;',
    LIBRARY,
    mapOf(things),
    paintOf(things),
    `vec3 floorPaint(vec2 p) {
  vec3 color = vec3(0);
  ${shot.floor ?? ''}
  return color;
}`,
    `vec2 floorSlope(vec2 p) { return ${shot.waves ?? 'vec2(0)'}; }`,
    `float toWall(vec3 eye, vec3 ray) { return ${shot.wall ?? 'HORIZON'}; }`,
    `vec3 backdrop(vec3 eye, vec3 ray) { return ${shot.backdrop}; }`,
    `void veils(vec3 eye, vec3 ray, float far, inout vec3 light, inout float seen) { ${(shot.nets ?? []).map(veilOf).join('\n')} }`,
    RENDER,
  ].join('\n');
};
