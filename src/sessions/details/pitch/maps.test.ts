import type { TopSpeedPoint } from '@/sessions/details/SessionSplits';
import type { SessionData } from '@/sessions/details/sessionDetailsSlice';
import { colorOfSpeed, isInsidePitch, powerPlayPath, topSpeedPaths } from './arrows';
import { expandedPitchSize } from './expandedPitchSize';
import { PitchMapTypes } from './PitchMapTypes';
import { getPitchImage } from './pitchDrawings';
import { contentOf, figureOf, splitsOf } from './sessionMaps';

const AREA = { width: 200, height: 300 };
const PITCH = { width: 60, length: 100 };

const numbersOf = (path: string | undefined) => (path?.match(/-?[\d.]+/g) ?? []).map(Number);

test('a power play is measured from the lower right corner of the pitch, and its arrow points to its end', () => {
  const upwards = powerPlayPath({ start: { x: 0, y: 0 }, end: { x: 100, y: 0 }, speed: 6 }, PITCH, AREA);
  const [x = 0, y] = numbersOf(upwards);
  expect(x).toBeCloseTo(200, -1);
  expect(y).toBe(300);
  expect(upwards).toContain('200.00 0.00Z');
  const still = { start: { x: 5, y: 5 }, end: { x: 5, y: 5 }, speed: 6 };
  expect(powerPlayPath(still, PITCH, AREA)).toBeUndefined();
  expect(powerPlayPath({ ...still, end: { x: 9, y: 5 } }, undefined, AREA)).toBeUndefined();
  expect(powerPlayPath({ ...still, end: { x: 9, y: 5 } }, { width: 0, length: 0 }, AREA)).toBeUndefined();
});

test('the run to the top speed is a line through its places, with an arrowhead at the latest one', () => {
  const point = (topSpeedBuildUpData: [number, number][], place = {}): TopSpeedPoint => ({
    x: 1,
    y: 0,
    topSpeed: 7,
    topSpeedBuildUpData,
    ...place,
  });
  const run = topSpeedPaths(
    point([
      [0.5, 0.5],
      [0.6, 0.5],
      [1, 1],
    ]),
    AREA,
  );
  expect(run?.line).toBe('M100.00 150.00L100.00 180.00L0.00 300.00');
  expect(run?.head).toContain('100.00 144.28Z');
  const beyondTheEdge = topSpeedPaths(
    point([
      [0.5, 0.9],
      [0.5, 1.2],
    ]),
    AREA,
  );
  expect(numbersOf(beyondTheEdge?.line).at(2)).toBe(-40);
  expect(topSpeedPaths(point([[0.5, 0.5]]), AREA)).toBeUndefined();
  expect(isInsidePitch(point([]))).toBe(true);
  expect(isInsidePitch(point([], { x: 1.01 }))).toBe(false);
});

test.each([
  [5.99, 'rgb(0,255,0)'],
  [6, 'rgb(255,255,0)'],
  [6.99, 'rgb(255,255,0)'],
  [7, 'rgb(255,84,22)'],
])('a speed of %p has its colour', (speed, color) => expect(colorOfSpeed(speed)).toBe(color));

const half = (activityDistance: number) => ({ activityDistance });

test('a match is shown by halves, or as a whole where only that is known', () => {
  const inHalves: SessionData = {
    heatMapData: { firstHalf: { zonal: [20, 50, 30] }, secondHalf: {} },
    distanceData: { firstHalf: half(12.25), secondHalf: half(12.24), all: half(24.5) },
    sprintsData: [{ activityType: 'firstHalf', powerPlays: [] }],
  };
  const inQuarters = { ...inHalves, heatMapData: { all: {} }, distanceData: { all: half(24.5) } };
  expect(splitsOf(inHalves, true)).toEqual(['firstHalf', 'secondHalf']);
  expect(splitsOf(inHalves, false)).toEqual(['all']);
  expect(splitsOf(inQuarters, true)).toEqual(['all']);
  expect(figureOf(inHalves, 'activityDistance', 'firstHalf')).toBe(12.3);
  expect(figureOf(inHalves, 'activityDistance', 'secondHalf')).toBe(12.2);
  expect(figureOf(inQuarters, 'activityDistance', 'secondHalf')).toBeUndefined();
  expect(figureOf(inQuarters, 'activityDistance', 'all')).toBe(24.5);
  expect(figureOf({}, 'activityDistance', 'all')).toBeUndefined();
  expect(contentOf(PitchMapTypes.zonalMap, inHalves, 'firstHalf')).toMatchObject({ zonal: [20, 50, 30] });
  expect(contentOf(PitchMapTypes.powerPlaysMap, inHalves, 'secondHalf')).toEqual({
    type: PitchMapTypes.powerPlaysMap,
  });
});

test("a session has the pitch of its own sport, of the player's sport or of soccer, in this order", () => {
  const basketball = getPitchImage(11);
  expect(getPitchImage(0, 11)).toEqual(basketball);
  expect(getPitchImage(2, 11)).not.toEqual(basketball);
  expect(getPitchImage(99, 11)).toEqual(getPitchImage(1));
  expect(getPitchImage(undefined)).toEqual(getPitchImage(1));
});

test.each([
  [{ width: 400, height: 1000 }, false, 0.66 * 402.63],
  [{ width: 400, height: 1000 }, true, 306],
  [{ width: 400, height: 800 }, false, 0.66 * 426.32],
  [{ width: 400, height: 800 }, true, 324],
])('an expanded map fits a screen of %p', (screen, isIOS, mapWidth) =>
  expect(expandedPitchSize(screen, isIOS).mapWidth).toBeCloseTo(mapWidth, 1),
);
