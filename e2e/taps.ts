import type { Locator } from 'playwright-core';
import type { App } from './openApp';

/**
 * The pause between two taps. Within a shorter time, the app ignores a second tap on the same place, and a scene that
 * closes is still there.
 */
export const BETWEEN_TAPS_MS = 450;

/** Taps the first visible text that matches, after the pause that the app needs between two taps. */
export const tapText = async ({ page }: Pick<App, 'page'>, text: RegExp) => {
  await page.waitForTimeout(BETWEEN_TAPS_MS);
  await page.getByText(text).filter({ visible: true }).first().tap();
};

/** Taps the first visible element with this test id, after the same pause. */
export const tapId = async ({ page }: Pick<App, 'page'>, testId: string) => {
  await page.waitForTimeout(BETWEEN_TAPS_MS);
  await page.getByTestId(testId).filter({ visible: true }).first().tap();
};

/**
 * Taps a control on a calendar's day once the day has stopped sliding in. An earlier tap would miss the control.
 */
export const tapAtRest = async ({ page }: Pick<App, 'page'>, control: Locator) => {
  let [place, lastPlace] = ['', ''];
  do {
    lastPlace = place;
    await page.waitForTimeout(500);
    place = JSON.stringify(await control.boundingBox());
  } while (place !== lastPlace);
  await control.tap();
};
