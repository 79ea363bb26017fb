export type Vector = readonly [number, number, number];

export const add = (a: Vector, b: Vector): Vector => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const scale = (a: Vector, by: number): Vector => [a[0] * by, a[1] * by, a[2] * by];
export const subtract = (a: Vector, b: Vector): Vector => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const multiply = (a: Vector, b: Vector): Vector => [a[0] * b[0], a[1] * b[1], a[2] * b[2]];
export const dot = (a: Vector, b: Vector) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const length = (a: Vector) => Math.sqrt(dot(a, a));
export const normalize = (a: Vector): Vector => scale(a, 1 / length(a));
export const mix = (a: Vector, b: Vector, part: number): Vector => add(scale(a, 1 - part), scale(b, part));

export const clamp = (value: number, low = 0, high = 1) => Math.min(high, Math.max(low, value));

export const smoothstep = (from: number, to: number, value: number) => {
  const part = clamp((value - from) / (to - from));
  return part * part * (3 - 2 * part);
};

/** Turns about the x-axis, then about the y-axis, then about the z-axis, in radians. */
export const rotate = ([x, y, z]: Vector, [aboutX, aboutY, aboutZ]: Vector): Vector => {
  const y1 = y * Math.cos(aboutX) - z * Math.sin(aboutX);
  const z1 = y * Math.sin(aboutX) + z * Math.cos(aboutX);
  const x2 = x * Math.cos(aboutY) + z1 * Math.sin(aboutY);
  const z2 = z1 * Math.cos(aboutY) - x * Math.sin(aboutY);
  return [x2 * Math.cos(aboutZ) - y1 * Math.sin(aboutZ), x2 * Math.sin(aboutZ) + y1 * Math.cos(aboutZ), z2];
};

const randomAt = (x: number, y: number) => {
  const wave = Math.sin(x * 127.1 + y * 311.7) * 43758.5453;
  return wave - Math.floor(wave);
};

/** Smooth noise between 0 and 1. */
export const noise = (x: number, y: number) => {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const [u, v] = [smoothstep(0, 1, x - left), smoothstep(0, 1, y - top)];
  const upper = randomAt(left, top) * (1 - u) + randomAt(left + 1, top) * u;
  const lower = randomAt(left, top + 1) * (1 - u) + randomAt(left + 1, top + 1) * u;
  return upper * (1 - v) + lower * v;
};
