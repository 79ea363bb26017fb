import type { Page } from 'playwright-core';

interface Point {
  x: number;
  y: number;
}

/** Moves a real finger, which the browser scrolls and flings by. It rests at first until `hold` has ended. */
export const swipe = async (page: Page, from: Point, to: Point, hold?: () => Promise<unknown>) => {
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: points });
  await touch('touchStart', [from]);
  await hold?.();
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    await touch('touchMove', [{ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }]);
    await page.waitForTimeout(10);
  }
  await touch('touchEnd', []);
  await devTools.detach();
};
