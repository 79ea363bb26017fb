import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { swipe } from './swipe';

let app: App;

beforeAll(async () => {
  app = await openApp();
  await signIn(app);
  await app.page.getByTestId('calendarTab').tap();
});

afterAll(() => app.close());

/** The chosen day on the page that the user sees: the pages beside it are inert. */
const shown = (calendar: string) =>
  app.page.locator(`[data-testid=${calendar}] [aria-checked=true]:not([inert] *)`);

it('shows the week of the selected day, and returns to today from the month', async () => {
  const today = await shown('weekCalendar').getAttribute('data-testid');
  for (let day = 0; day < 7; day += 1) {
    await swipe(app.page, { x: 350, y: 500 }, { x: 70, y: 500 });
    await app.page.waitForTimeout(300);
  }
  const nextWeek = shown('weekCalendar');
  await nextWeek.waitFor();
  expect(await nextWeek.getAttribute('data-testid')).not.toBe(today);

  await swipe(app.page, { x: 200, y: 60 }, { x: 200, y: 400 });
  await app.page.getByText(/^today$/i).tap();
  await app.page.locator(`[data-testid=weekCalendar] [data-testid=${today}][aria-checked=true]`).waitFor();
  expect(app.faults).toEqual([]);
});

it('closes the month at the first press of the back button, and the calendar at the second', async () => {
  // The month that the previous test opened is still closing.
  await app.page.waitForTimeout(1000);
  await swipe(app.page, { x: 200, y: 60 }, { x: 200, y: 400 });
  await shown('monthCalendar').waitFor();
  await app.page.goBack();
  await shown('weekCalendar').waitFor();
  await app.page.goBack();
  await app.page.getByTestId('homeScreen').waitFor();
  await app.page.getByTestId('calendarTab').tap();
  await shown('weekCalendar').waitFor();
});

it('closes an open menu with its tab, so that the back button works in the next tab', async () => {
  await app.page.getByTestId('addActivityButton').tap();
  await app.page.getByText(/^session$/i).waitFor();
  await app.page.getByTestId('profileScreenTab').tap();
  await app.page.getByTestId('profileTab').waitFor();
  await app.page.goBack();
  await app.page.getByTestId('homeScreen').waitFor();
  await app.page.getByTestId('calendarTab').tap();
  await shown('weekCalendar').waitFor();
});

it('swipes to another day although the cards of the first one arrive during the swipe', async () => {
  await app.page.route('**/daycards/**', async (route) => {
    await app.page.waitForTimeout(1500);
    await route.continue();
  });
  const weekDays = '[data-testid=weekCalendar] [aria-checked]:not([inert] *)';
  const firstDay = app.page.locator(weekDays).first();
  for (let week = 0; week < 2; week += 1) {
    const oldFirstDay = await firstDay.getAttribute('data-testid');
    await swipe(app.page, { x: 60, y: 90 }, { x: 350, y: 90 });
    await app.page.locator(`${weekDays}[data-testid=${oldFirstDay}]`).waitFor({ state: 'detached' });
  }
  await firstDay.evaluate((day: HTMLElement) => day.click());
  const chosen = await shown('weekCalendar').getAttribute('data-testid');

  const spinner = app.page.locator('[data-testid=dayCardsView] [role=progressbar]:not([inert] *)');
  await spinner.waitFor();
  await swipe(app.page, { x: 350, y: 450 }, { x: 70, y: 450 }, () => spinner.waitFor({ state: 'detached' }));
  await app.page
    .locator(`[data-testid=weekCalendar] [aria-checked=true]:not([inert] *, [data-testid=${chosen}])`)
    .waitFor();
  await app.page.unrouteAll({ behavior: 'ignoreErrors' });
});
