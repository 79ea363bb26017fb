import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { createTouchInput, swipe } from './swipe';
import { tapText } from './taps';

let app: App;

beforeAll(async () => {
  app = await openApp();
  await signIn(app);
  // Opens the day of the latest session.
  await tapText(app, /^details$/i);
});

afterAll(() => app.close());

const details = () => app.page.getByTestId('sessionDetailsMetrics');

const expectFirstTab = async () => {
  await app.page.waitForTimeout(300);
  expect(await details().locator('[role=tab][aria-selected=true]').innerText()).toMatch(/^distance$/i);
};

it("scrolls a session's details even if they arrived during a swipe", async () => {
  const { page } = app;
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/api/**', async (route) => {
    await answered;
    await route.continue();
  });
  await tapText(app, /^details$/i);
  await details().waitFor();
  await page.waitForTimeout(500);

  const finger = await createTouchInput(page);
  await finger.down({ x: 300, y: 500 });
  for (const x of [290, 280, 270]) await finger.move({ x, y: 500 });
  answer();
  const card = details().getByText('Target', { exact: true }).first();
  await card.waitFor();
  await finger.lift();

  const top = async () => (await card.boundingBox())?.y ?? 0;
  const before = await top();
  await swipe(page, { x: 200, y: 600 }, { x: 200, y: 400 });
  expect(await top()).toBeLessThan(before - 100);
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

it('stays on the tab when a second finger moves too', async () => {
  const fingers = await createTouchInput(app.page);
  const first = { x: 270, y: 500 };
  await fingers.down({ x: 300, y: 500 });
  for (const x of [290, 280, 270]) await fingers.move({ x, y: 500 });
  await fingers.down(first, { x: 90, y: 600 });
  for (const x of [85, 80, 75]) await fingers.move(first, { x, y: 600 });
  await fingers.lift();
  await expectFirstTab();
});

it('stays on the tab when the system cancels a swipe', async () => {
  const finger = await createTouchInput(app.page);
  await finger.down({ x: 300, y: 500 });
  for (const x of [290, 250, 150]) await finger.move({ x, y: 500 });
  await finger.cancel();
  await expectFirstTab();
});

it('stays on a session when there is no tab to swipe to', async () => {
  await swipe(app.page, { x: 80, y: 500 }, { x: 330, y: 500 });
  await app.page.waitForTimeout(1000);
  expect(await details().isVisible()).toBe(true);
});

it('fits the calendar into a window that becomes narrower', async () => {
  const { page } = app;
  await page.goBack();
  const days = page.locator('[data-testid=weekCalendar] [role=radio]:not([inert] *)');
  const chosen = page.locator('[data-testid=weekCalendar] [aria-checked=true]:not([inert] *)');
  const day = await chosen.getAttribute('data-testid');
  await page.setViewportSize({ width: 320, height: 844 });
  await page.waitForTimeout(500);
  const [monday, sunday] = [await days.first().boundingBox(), await days.last().boundingBox()];
  expect(monday?.x).toBeGreaterThanOrEqual(0);
  expect((sunday?.x ?? 0) + (sunday?.width ?? 0)).toBeLessThanOrEqual(320);
  expect(await chosen.getAttribute('data-testid')).toBe(day);
  expect(app.faults).toEqual([]);
});
