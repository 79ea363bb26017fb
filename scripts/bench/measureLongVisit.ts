import type { Browser, Page } from 'playwright-core';
import { swipe } from '../../e2e/swipe';
import { player } from '../../local-server/data/accounts';
import type { ServerState } from '../../local-server/ServerState';
import type { Session } from '../../local-server/season/Session';
import { sessionsOf } from '../../local-server/season/Sessions';
import { longestBlock } from './longestBlock';
import { openAtSignIn, SHOWN_DAY, slowDown } from './playerPage';

const DAYS = 60;
const MONTHS = 12;
const OPENED_SESSIONS = 20;
/** In pixels a second. */
const SCROLL_SPEED = 12_000;
/** In pixels, and longer than the list of 500 sessions. */
const SCROLL_LENGTH = 120_000;
const SWIPE_MS = 250;

const click = (page: Page, selector: string) =>
  page
    .locator(selector)
    .first()
    .evaluate((element: HTMLElement) => element.click());

const scrollSessions = async (page: Page) => {
  await click(page, '[data-testid=viewAllSessionsButton]');
  await page.getByTestId('sessionListSessionCard').first().waitFor();
  const devTools = await page.context().newCDPSession(page);
  const block = await longestBlock(page, () =>
    devTools.send('Input.synthesizeScrollGesture', {
      x: 200,
      y: 500,
      yDistance: -SCROLL_LENGTH,
      speed: SCROLL_SPEED,
      gestureSourceType: 'touch',
    }),
  );
  await click(page, '[data-testid=sessionsListBackButton]');
  return block;
};

const turnPages = async (page: Page, count: number, y: number) => {
  for (let turned = 0; turned < count; turned += 1) {
    await swipe(page, { x: 70, y }, { x: 350, y });
    await page.waitForTimeout(SWIPE_MS);
  }
};

const swipeDays = (page: Page) => longestBlock(page, () => turnPages(page, DAYS, 600));

const swipeMonths = async (page: Page) => {
  await swipe(page, { x: 200, y: 60 }, { x: 200, y: 400 });
  await page.waitForTimeout(1000);
  const block = await longestBlock(page, () => turnPages(page, MONTHS, 250));
  await page.getByText(/^today$/i).tap();
  return block;
};

/** How many changes the page makes to the home screen's cards when the player comes back to them. */
const changesOnReturn = async (page: Page) => {
  const cards = page.getByTestId('teamUserHomeScreen');
  const changes = cards.evaluate(
    (element) =>
      new Promise<number>((resolve) => {
        let count = 0;
        const observer = new MutationObserver((records) => {
          count += records.length;
        });
        observer.observe(element, { subtree: true, childList: true, characterData: true, attributes: true });
        setTimeout(() => resolve(count), 2000);
      }),
  );
  await page.getByTestId('homeTab').tap();
  return changes;
};

const usedHeap = async (page: Page) => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await devTools.detach();
  return usedSize / 1024 / 1024;
};

const dayLabel = (startedAt: number) =>
  new Date(startedAt).toLocaleDateString('en-GB', { day: '2-digit', month: 'long', timeZone: 'UTC' });

/** The player's latest sessions, newest first. */
const latestSessions = (state: ServerState) =>
  sessionsOf(state)
    .ofPlayer(player.playerId)
    .filter(({ setUp }) => !setUp.isBenchmark)
    .slice(-OPENED_SESSIONS)
    .reverse();

/**
 * Opens every second session on the way into the past, and the others on the way back. So the calendar shows the same
 * day after each call, and the heap differs only by what stays in memory.
 */
const openAll = async (page: Page, sessions: readonly Session[]) => {
  const there = sessions.filter((_, index) => index % 2 === 0);
  const back = sessions.filter((_, index) => index % 2 === 1).reverse();
  for (const { startedAt, setUp } of [...there, ...back]) {
    await click(page, `[aria-label*="${dayLabel(startedAt)}"]`);
    const card = page.locator(`${SHOWN_DAY} [data-testid=completedSessionCard]`, { hasText: setUp.title });
    await card
      .locator('button', { has: page.getByTestId('icon24PxDetails') })
      .evaluate((button: HTMLElement) => button.click());
    const details = page.getByTestId('sessionDetailsMetrics');
    await details.getByLabel('Distance explained').first().waitFor();
    await click(page, '[data-testid=sessionDetailsMetrics] [aria-label=Back]');
    await details.waitFor({ state: 'detached' });
    // A second tap on "Back" within this time would count as a double tap.
    await page.waitForTimeout(400);
  }
};

/**
 * Measures what a player does again and again, on a slow phone: the longest times without a reaction to a touch, in
 * milliseconds, the changes to the home screen, and the growth of the heap, in megabytes.
 */
export const measureLongVisit = async (browser: Browser, folder: string) => {
  const { page, state, close } = await openAtSignIn(browser, folder);
  await page.getByTestId('teamSignInPasswordBox').press('Enter');
  await page.getByTestId('loadingLightbox').waitFor({ state: 'attached' });
  await page.getByTestId('loadingLightbox').waitFor({ state: 'detached' });
  const list = await scrollSessions(page);

  await page.getByTestId('calendarTab').tap();
  await page.locator(SHOWN_DAY).waitFor();
  await page.waitForTimeout(2000);
  const days = await swipeDays(page);
  const months = await swipeMonths(page);
  const changes = await changesOnReturn(page);

  await page.getByTestId('calendarTab').tap();
  await slowDown(page, 1);
  const sessions = latestSessions(state);
  // The first sessions also load code, which rightly stays in memory.
  await openAll(page, sessions.slice(0, 4));
  const before = await usedHeap(page);
  await openAll(page, sessions);
  const heap = (await usedHeap(page)) - before;
  await close();
  return { list, days, months, changes, heap };
};
