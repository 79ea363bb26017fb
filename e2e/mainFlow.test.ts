import { player } from '../local-server/data/accounts';
import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { tapText } from './taps';

let app: App;

beforeAll(async () => {
  app = await openApp();
});

afterAll(() => app.close());

const expectToSee = (testId: string) =>
  app.page.getByTestId(testId).filter({ visible: true }).first().waitFor({ state: 'visible' });

it("leaves a scene with the browser's back button", async () => {
  await tapText(app, /^get started$/i);
  await expectToSee('userTypeSelectionScreen');
  await app.page.goBack();
  await expectToSee('introScreen');
});

it('signs in with e-mail and password, and shows the home screen', async () => {
  await signIn(app);
  await expectToSee('homeScreen');
});

it("shrinks a button's label only where it has no room", async () => {
  const { page } = app;
  const sizeOf = (label: string) =>
    page
      .getByText(label, { exact: true })
      .first()
      .evaluate((text) => getComputedStyle(text).fontSize);
  const size = await sizeOf('DETAILS');
  expect(await sizeOf('VIEW ALL SESSIONS')).toBe(size);

  const phone = page.viewportSize();
  await page.setViewportSize({ width: 240, height: 844 });
  await page.waitForFunction((usual) => {
    const texts = [...document.querySelectorAll('button *, [role=button] *')];
    const label = texts.find((text) => !text.children.length && text.textContent === 'VIEW ALL SESSIONS');
    return label && Number.parseFloat(getComputedStyle(label).fontSize) < Number.parseFloat(usual);
  }, size);
  expect(await sizeOf('DETAILS')).toBe(size);
  if (phone) await page.setViewportSize(phone);
});

it('opens every tab', async () => {
  for (const tab of ['calendarTab', 'profileScreenTab', 'contentHubTab', 'trackerTab', 'homeTab']) {
    await app.page.getByTestId(tab).tap();
    await app.page.locator(`[role=tab][aria-selected=true] [data-testid=${tab}]`).waitFor();
  }
});

it('keeps the player signed in after a restart, and follows a link', async () => {
  await app.page.goto('about:blank');
  await app.page.goto(`${app.origin}/#/settings`);
  await expectToSee('settingsScreen');
  await app.page.getByText(player.email).waitFor();
});

it('signs the player out, and asks for a new sign-in after a reload', async () => {
  await app.page.getByTestId('settingScreenSignOut').tap();
  await app.page.getByText(/^get started$/i).waitFor();
  await app.page.reload();
  await app.page.getByText(/^get started$/i).waitFor();
  // The server refuses requests that are still under way at the sign-out.
  expect(app.faults.filter((fault) => !fault.startsWith('401 '))).toEqual([]);
});
