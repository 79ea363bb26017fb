import { inflateSync } from 'node:zlib';
import type { HeatPoint } from '@/sessions/details/SessionSplits';
import { heatPicture } from './heatPicture';

/** Decodes the picture and returns a function that reads a pixel. Its arguments `x` and `y` go from 0 to 1. */
const open = (points: readonly HeatPoint[]) => {
  const png = Buffer.from(heatPicture(points).replace('data:image/png;base64,', ''), 'base64');
  const chunks = new Map<string, Buffer>();
  for (let at = 8; at < png.length; ) {
    const length = png.readUInt32BE(at);
    chunks.set(png.toString('latin1', at + 4, at + 8), png.subarray(at + 8, at + 8 + length));
    at += length + 12;
  }
  const chunk = (name: string) => chunks.get(name) ?? Buffer.alloc(0);
  const [width, height] = [chunk('IHDR').readUInt32BE(0), chunk('IHDR').readUInt32BE(4)];
  // Throws if the checksum at the end of the data is wrong.
  const pixels = inflateSync(chunk('IDAT'));
  return (x: number, y: number) => {
    const line = Math.round(y * (height - 1));
    const entry = pixels[line * (width + 1) + 1 + Math.round(x * (width - 1))] ?? -1;
    const [red = 0, , blue = 0] = chunk('PLTE').subarray(3 * entry);
    return { opacity: chunk('tRNS')[entry] ?? 0, isRed: red > 200, isBlue: blue > 150 };
  };
};

test('the grid begins at the lower right corner of the pitch', () => {
  const first = open([[0, 0, 5]]);
  expect(first(1, 1).isRed).toBe(true);
  expect(first(0, 0).opacity).toBe(0);
  const last = open([[230, 130, 5]]);
  expect(last(0, 0).isRed).toBe(true);
  expect(last(1, 1).opacity).toBe(0);
});

test('a point with half the heat is blue and half as opaque; points outside the grid or without heat are not drawn', () => {
  const pixel = open([
    [115, 30, 10],
    [115, 100, 5],
    [20, 65, 0],
    [400, 65, 10],
  ]);
  const [hot, warm] = [pixel(1 - 30 / 130, 0.5), pixel(1 - 100 / 130, 0.5)];
  expect([hot.isRed, warm.isRed, warm.isBlue]).toEqual([true, false, true]);
  expect(warm.opacity / hot.opacity).toBeCloseTo(0.5, 1);
  expect(pixel(0.5, 1 - 20 / 230).opacity).toBe(0);
  expect(pixel(0.5, 0).opacity).toBe(0);
});

test('a full grid gives the same picture as one with every sixth point', () => {
  const heatAt = (along: number, across: number) => {
    const near = (i: number, j: number) => Math.exp(-((along - i) ** 2 + (across - j) ** 2) / 800);
    return near(160, 70) + 0.5 * near(60, 40);
  };
  const gridOf = (step: number) => {
    const points: HeatPoint[] = [];
    for (let along = 0; along <= 230; along += step) {
      for (let across = 0; across <= 130; across += step) {
        points.push([along, across, heatAt(along, across)]);
      }
    }
    return open(points);
  };
  const [full, coarse] = [gridOf(1), gridOf(6)];
  for (const [x, y, opacity] of [
    [1 - 70 / 130, 1 - 160 / 230, 255],
    [1 - 40 / 130, 1 - 60 / 230, 127],
    [0.9, 0.1, 0],
  ] as const) {
    expect(Math.abs(full(x, y).opacity - opacity)).toBeLessThan(12);
    expect(Math.abs(full(x, y).opacity - coarse(x, y).opacity)).toBeLessThan(12);
  }
});
