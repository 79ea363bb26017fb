import { fitCamera, isInView } from './camera';

const screen = { width: 390, height: 600 };
const pitch = { x: 0, y: 0, turn: 0, length: 100, width: 60 };
const run = { left: -20, top: -30, width: 40, height: 60 };
const viewOf = (shown: typeof pitch) => fitCamera(run, shown, 0, screen);

test.each([
  ['stays while the pitch moves within it', { ...pitch, x: 3 }, true],
  ['follows a pitch whose handles leave the screen', { ...pitch, x: 40 }, false],
  ['comes nearer to a pitch that has become small', { ...pitch, length: 30, width: 20 }, false],
])('the view %s', (_what, moved, stays) => {
  expect(isInView(viewOf(pitch), viewOf(moved), moved, screen)).toBe(stays);
});
