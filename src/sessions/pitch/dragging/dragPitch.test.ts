import { type Placement, type Point, placeAt } from '@/sessions/pitch/position/placement';
import { movePitch, pinchPitch, resizePitch, rotatePitch } from './dragPitch';

const upright: Placement = { x: 10, y: 20, turn: 0, length: 100, width: 60 };
const lying: Placement = { ...upright, turn: 90 };

const at = (x: number, y: number): Point => ({ x, y });

const lowerRight = { across: 1, down: 1 } as const;
const upperLeft = { across: -1, down: -1 } as const;

test.each<[string, Placement, Placement]>([
  ['moves with the finger', movePitch(upright, at(0, 0), at(3, -4)), { ...upright, x: 13, y: 16 }],
  [
    'turns clockwise with its lower end',
    rotatePitch(upright, at(10, 70), at(-40, 20)),
    { ...upright, turn: 90 },
  ],
  ['turns on past north', rotatePitch(upright, at(10, 70), at(60, 20)), { ...upright, turn: 270 }],
  [
    'grows from the corner that is held',
    resizePitch(upright, lowerRight, at(41, 71), at(61, 81)),
    { ...upright, x: 20, y: 25, length: 110, width: 80 },
  ],
  [
    'grows along its own sides however it is turned',
    // The pitch's upper left corner lies to the north-east.
    resizePitch(lying, upperLeft, at(60, -10), at(70, -30)),
    { ...lying, x: 15, y: 10, length: 110, width: 80 },
  ],
  [
    'never shrinks to nothing, nor turns inside out',
    resizePitch(upright, lowerRight, at(40, 70), at(-90, -90)),
    { ...upright, x: -17.5, y: -27.5, length: 5, width: 5 },
  ],
  [
    'grows and turns between two fingers, with the ground below them',
    pinchPitch(upright, [at(10, 20), at(20, 20)], [at(10, 20), at(10, 40)]),
    { x: 10, y: 20, turn: 90, length: 200, width: 120 },
  ],
])('a pitch %s', (_name, pitch, expected) => {
  for (const [member, value] of Object.entries(expected)) {
    expect(pitch).toHaveProperty(member, expect.closeTo(value));
  }
});

test('the corner opposite the dragged one stays in place', () => {
  const crooked = { ...upright, turn: 33 };
  const sized = resizePitch(crooked, lowerRight, at(0, 0), at(12, 7));
  const [before, after] = [crooked, sized].map((pitch) => placeAt(pitch, upperLeft));
  expect(after).toEqual({ x: expect.closeTo(before?.x ?? 0), y: expect.closeTo(before?.y ?? 0) });
});
