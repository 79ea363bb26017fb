import type { Page } from 'playwright-core';

interface Point {
  x: number;
  y: number;
}

/** Sends real touches, which also scroll the page. Each call takes the positions of all fingers that are down. */
export const createTouchInput = async (page: Page) => {
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', points: Point[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: points.map((at, id) => ({ ...at, id })) });
  return {
    down: (...points: Point[]) => touch('touchStart', points),
    move: async (...points: Point[]) => {
      await touch('touchMove', points);
      await page.waitForTimeout(10);
    },
    lift: () => touch('touchEnd', []),
    /** The system cancels the touch, as it does when a call comes in. */
    cancel: () => touch('touchCancel', []),
    detach: () => devTools.detach(),
  };
};

/** Swipes with one finger, which rests at `from` until `hold` has ended. */
export const swipe = async (page: Page, from: Point, to: Point, hold?: () => Promise<unknown>) => {
  const finger = await createTouchInput(page);
  await finger.down(from);
  await hold?.();
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    await finger.move({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
  }
  await finger.lift();
  await finger.detach();
};
