import type { Point } from './placement';

/** The style of a square whose middle lies at a point of the screen. */
export const centredAt = ({ x, y }: Point, size: number, turn = 0) => ({
  position: 'absolute' as const,
  left: 0,
  top: 0,
  width: size,
  height: size,
  transform: [{ translateX: x - size / 2 }, { translateY: y - size / 2 }, { rotate: `${turn}deg` }],
});
