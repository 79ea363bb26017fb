import { openApp } from './openApp';
import { signIn } from './signIn';
import { swipe } from './swipe';

type App = Awaited<ReturnType<typeof openApp>>;

let app: App;

beforeAll(async () => {
  app = await openApp();
  await signIn(app);
  await app.page.getByTestId('calendarTab').tap();
});

afterAll(() => app.close());

/** Pages beside the shown one are inert. */
const shown = (calendar: string) =>
  app.page.locator(`[data-testid=${calendar}] [aria-selected=true]:not([inert] *)`);

it('turns the week with the day, and comes back to today from the month', async () => {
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
  await app.page.locator(`[data-testid=weekCalendar] [data-testid=${today}][aria-selected=true]`).waitFor();
  expect(app.faults).toEqual([]);
});
