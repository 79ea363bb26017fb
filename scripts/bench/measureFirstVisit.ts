import type { Browser, Locator, Page } from 'playwright-core';
import { swipe } from '../../e2e/swipe';
import { longestBlock } from './longestBlock';
import { openAtSignIn, SHOWN_DAY, timeToDraw } from './playerPage';

const HOME_CARDS = [
  '[data-testid=homeArticleCard]',
  '[data-testid=latestSessionCard]',
  '[data-testid=trainingPlanActiveCard]',
  '[data-testid=leaderboardCard]',
  '[data-testid=personalPerformanceCard]',
  '[data-testid=homeSquadSessionCard]',
  '[data-testid=teamTrendPanel]',
  '[data-testid=homeBenchmarkCard]',
];

/** Taps "Sign in", and counts the cards that are still missing at the moment when the splash screen closes. */
const cardsMissingAtFirst = (signIn: Locator) =>
  signIn.evaluate(
    (button: HTMLElement, cards) =>
      new Promise<number>((resolve) => {
        let wasCovered = false;
        const observer = new MutationObserver(() => {
          const isCovered = document.querySelector('[data-testid=loadingLightbox]') !== null;
          if (wasCovered && !isCovered) {
            observer.disconnect();
            resolve(cards.filter((card) => !document.querySelector(card)).length);
          }
          wasCovered = isCovered;
        });
        observer.observe(document, { childList: true, subtree: true });
        button.click();
      }),
    HOME_CARDS,
  );

/** The pause after each step, in which the work that it has started can finish. */
const SETTLE_MS = 800;

const SESSION_CARD = `${SHOWN_DAY} [data-testid=completedSessionCard]`;

/** The player swipes this many days away, so that the app has to draw the first day again on return. */
const DAYS_AWAY = 3;

/** Swipes from the day of the latest session to later days, and returns to it by a tap in the week above them. */
const returnToDay = async (page: Page) => {
  const day = await page
    .locator('[data-testid=weekCalendar] [aria-checked=true]')
    .first()
    .getAttribute('data-testid');
  for (let turned = 0; turned < DAYS_AWAY; turned += 1) {
    await swipe(page, { x: 350, y: 600 }, { x: 70, y: 600 });
    await page.waitForTimeout(SETTLE_MS);
  }
  return timeToDraw(page.getByTestId(day ?? '').first(), SESSION_CARD);
};

/** Measures, in milliseconds, a visit of a player on a slow phone who opens each screen for the first time. */
export const measureFirstVisit = async (browser: Browser, folder: string) => {
  const { page, close } = await openAtSignIn(browser, folder);
  const settle = () => page.waitForTimeout(SETTLE_MS);
  const tab = (name: string) => page.getByTestId(name);

  const missingCards = await cardsMissingAtFirst(page.getByText(/^sign in$/i).last());
  await settle();

  const calendar = await timeToDraw(tab('calendarTab'), SHOWN_DAY);
  await settle();
  await tab('homeTab').tap();
  await page.getByTestId('sessionDetailsButton').tap();
  const card = page.locator(SESSION_CARD).first();
  await card.waitFor();
  await settle();
  const details = await timeToDraw(
    card.locator('button', { has: page.getByTestId('icon24PxDetails') }),
    '[data-testid=sessionDetailsMetrics] [aria-label="Distance explained"]',
  );
  await settle();
  await page.getByRole('button', { name: 'Back' }).last().tap();
  await settle();
  const seenDay = await returnToDay(page);
  await settle();

  const profile = await timeToDraw(tab('profileScreenTab'), '[data-testid=profileScreen]');
  await settle();
  const leaderboards = await timeToDraw(
    page.getByTestId('profileScreen').getByText(/^view leaderboard$/i),
    '[data-testid=leaderboardsScreen] [data-testid=imgFemaleSymbol]',
  );
  await settle();
  await page.getByRole('button', { name: 'Back' }).last().tap();

  await page.getByTestId('profileScreen').getByTestId('icon24PxDetails').first().tap();
  const range = page.getByTestId('trendDays');
  await range.waitFor();
  await settle();
  const trend = await longestBlock(page, async () => {
    await range.selectOption({ index: 3 });
    await settle();
  });

  await close();
  return { missingCards, calendar, seenDay, details, profile, leaderboards, trend };
};
