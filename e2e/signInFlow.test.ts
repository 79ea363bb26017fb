import type { Locator } from 'playwright-core';
import { player } from '../local-server/data/accounts';
import { type App, openApp } from './openApp';
import { tapText } from './taps';

let app: App;

beforeEach(async () => {
  app = await openApp();
});

afterEach(() => app.close());

/**
 * Taps twice, the second time on what the first tap has opened. By their timestamps the taps are 0.2 seconds apart,
 * even on a slow machine.
 */
const doubleTap = async (place: { x: number; y: number }, opened: Locator) => {
  const devTools = await app.context.newCDPSession(app.page);
  const now = (await app.page.evaluate(() => performance.timeOrigin + performance.now())) / 1000;
  for (const timestamp of [now, now + 0.2]) {
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [place], timestamp });
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
    await opened.waitFor();
  }
};

it('opens the password reset with one tap, even while a field has the focus', async () => {
  await tapText(app, /^get started$/i);
  await app.page.getByTestId('teamSignInButton').tap();
  await app.page.getByTestId('teamSignInPasswordBox').tap();
  await app.page.getByTestId('forgotPassword').tap();
  await app.page.getByTestId('resetPassword').waitFor();
});

it('no longer shows that a link has expired once the player has signed in with a new one', async () => {
  const { page, state } = app;
  await tapText(app, /^get started$/i);
  await page.evaluate(() => window.location.assign('#/sso/used-up'));
  await page.getByText('Expired', { exact: true }).waitFor();
  await page.getByPlaceholder('Enter your email here').filter({ visible: true }).fill(player.email);
  await tapText(app, /^continue$/i);
  await page.getByText(/^check your email/i).waitFor();
  const [, path = ''] = /(sso\/\S+)/.exec(state.mails.at(-1)?.content ?? '') ?? [];
  await page.evaluate((link) => window.location.assign(`#/${link}`), path);
  await page.getByTestId('homeTab').waitFor();
  await page.getByTestId('loadingLightbox').waitFor({ state: 'detached' });
  expect(await page.getByText('Expired', { exact: true }).count()).toBe(0);
});

it('keeps the sign-up window open after a double tap and while the terms are read, and closes it after the last step', async () => {
  const { page } = app;
  await tapText(app, /^get started$/i);
  await page.getByTestId('signUpButton').tap();
  await page.getByTestId('registerEmailInput').fill('eva@runvik.example');
  await page.getByTestId('registerFirstNameInput').fill('Eva');
  await page.getByTestId('registerLastNameInput').fill('van der Dyk');

  const next = await page.getByTestId('registerContinueButton').boundingBox();
  if (!next) throw new Error('The button should be there.');
  const middle = { x: next.x + next.width / 2, y: next.y + next.height / 2 };
  await doubleTap(middle, page.getByRole('checkbox'));
  await tapText(app, /^terms and conditions$/i);
  await page.getByRole('heading', { name: /^terms & conditions$/i }).waitFor();
  await page.getByRole('progressbar').waitFor({ state: 'detached' });
  await page.goBack();
  await page.getByRole('checkbox', { checked: false }).tap();
  await page.locator('select').selectOption({ index: 3 });
  await page.getByTestId('registerModalContinueButton').tap();
  await page.getByTestId('createManualPassword').waitFor();

  await page.goBack();
  await page.getByTestId('registerContinueButton').waitFor();
  expect(await page.getByTestId('registerModalContinueButton').count()).toBe(0);
  expect(await page.getByTestId('registerLastNameInput').inputValue()).toBe('van der Dyk');
});
