import type { Locator } from 'playwright-core';
import type { App } from './openApp';

/** The app takes two quicker taps on one place for one, and a scene needs time to close. */
export const BETWEEN_TAPS_MS = 450;

/** Taps the first text of these words that can be seen, no sooner after another tap than a thumb could. */
export const tapText = async ({ page }: Pick<App, 'page'>, text: RegExp) => {
  await page.waitForTimeout(BETWEEN_TAPS_MS);
  await page.getByText(text).filter({ visible: true }).first().tap();
};

/** The same by its name for tests. */
export const tapId = async ({ page }: Pick<App, 'page'>, testId: string) => {
  await page.waitForTimeout(BETWEEN_TAPS_MS);
  await page.getByTestId(testId).filter({ visible: true }).first().tap();
};

/** Taps a control on a calendar's day once that has slid in: a tap would scroll after it, and so miss it. */
export const tapAtRest = async ({ page }: Pick<App, 'page'>, control: Locator) => {
  let [place, lastPlace] = ['', ''];
  do {
    lastPlace = place;
    await page.waitForTimeout(500);
    place = JSON.stringify(await control.boundingBox());
  } while (place !== lastPlace);
  await control.tap();
};
