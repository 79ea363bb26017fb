import { player } from '../local-server/data/accounts';
import type { Account } from '../local-server/ServerState';
import type { openApp } from './openApp';

type App = Pick<Awaited<ReturnType<typeof openApp>>, 'page'>;

/** The app takes two quicker taps on one place for one, and a scene needs time to close. */
export const BETWEEN_TAPS_MS = 450;

/** Taps the first text of these words that can be seen, no sooner after another tap than a thumb could. */
export const tapText = async ({ page }: App, text: RegExp) => {
  await page.waitForTimeout(BETWEEN_TAPS_MS);
  await page.getByText(text).filter({ visible: true }).first().tap();
};

/** The same by its name for tests. */
export const tapId = async ({ page }: App, testId: string) => {
  await page.waitForTimeout(BETWEEN_TAPS_MS);
  await page.getByTestId(testId).filter({ visible: true }).first().tap();
};

/** From the intro to the home screen, as a player does it. */
export const signIn = async (app: App, { email, password }: Pick<Account, 'email' | 'password'> = player) => {
  await tapText(app, /^get started$/i);
  await tapText(app, /^sign in$/i);
  await tapText(app, /sign in with password/i);
  await app.page.getByTestId('teamSignInEmailBox').fill(email);
  await app.page.getByTestId('teamSignInPasswordBox').fill(password ?? '');
  await app.page.getByTestId('teamSignInPasswordBox').press('Enter');
  await app.page.getByTestId('homeTab').waitFor();
  await app.page.getByTestId('loadingLightbox').waitFor({ state: 'detached' });
};
