import { openApp } from './openApp';
import { signIn } from './signIn';

type App = Awaited<ReturnType<typeof openApp>>;

let app: App;

beforeAll(async () => {
  app = await openApp();
  await signIn(app);
  await app.page.getByTestId('calendarTab').tap();
});

afterAll(() => app.close());

/** Moves a real finger, which the browser scrolls and flings by. */
const swipe = async (from: { x: number; y: number }, to: { x: number; y: number }) => {
  const devTools = await app.context.newCDPSession(app.page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: { x: number; y: number }[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: points });
  await touch('touchStart', [from]);
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    await touch('touchMove', [{ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }]);
    await app.page.waitForTimeout(10);
  }
  await touch('touchEnd', []);
  await devTools.detach();
};

/** Pages beside the shown one are inert. */
const shown = (calendar: string) =>
  app.page.locator(`[data-testid=${calendar}] [aria-selected=true]:not([inert] *)`);

it('turns the week with the day, and comes back to today from the month', async () => {
  const today = await shown('weekCalendar').getAttribute('data-testid');
  for (let day = 0; day < 7; day += 1) {
    await swipe({ x: 350, y: 500 }, { x: 70, y: 500 });
    await app.page.waitForTimeout(300);
  }
  const nextWeek = shown('weekCalendar');
  await nextWeek.waitFor();
  expect(await nextWeek.getAttribute('data-testid')).not.toBe(today);

  await swipe({ x: 200, y: 60 }, { x: 200, y: 400 });
  await app.page.getByText(/^today$/i).tap();
  await app.page.locator(`[data-testid=weekCalendar] [data-testid=${today}][aria-selected=true]`).waitFor();
  expect(app.faults).toEqual([]);
});
