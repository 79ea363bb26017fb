import { runInThisContext } from 'node:vm';
import type { Browser, Locator, Page } from 'playwright-core';
import { fillSignInForm } from '../../e2e/signIn';
import { player } from '../../local-server/data/accounts';
import { ServerState } from '../../local-server/ServerState';
import { syncedSessionsOf } from '../../local-server/SyncedSessions';
import { WEEK_MS } from '../../local-server/season/clock';
import { sessionsOf } from '../../local-server/season/Sessions';
import { MOVE_CLOCK } from '../jest/testDay';
import { serve } from './serve';

/** The browser's processor is slowed down by this factor, to be about as fast as that of a phone. */
export const SLOWDOWN = 4;

// The local server's sessions depend on the date, so the benchmark runs on the same day as the tests.
runInThisContext(MOVE_CLOCK);

const SESSION_COUNT = 500;
/** The local server makes up the player's sessions of the last two years. The added ones are older. */
const SEASON_WEEKS = 104;
const TRAINING_BYTES = 2_500_000;

/** A server on which the player has as many sessions as after years of use. */
const createStateWithManySessions = () => {
  const state = new ServerState();
  const sessions = sessionsOf(state);
  const missing = SESSION_COUNT - sessions.ofPlayer(player.playerId).length;
  for (let index = 1; index <= missing; index += 1) {
    syncedSessionsOf(state).add({
      userId: player.userId,
      podUuid: '',
      sessionNumber: index,
      startedAt: Date.now() - (SEASON_WEEKS + index) * WEEK_MS,
      size: TRAINING_BYTES,
    });
  }
  for (const session of sessions.ofPlayer(player.playerId)) {
    if (!session.isSetUp) {
      sessions.setUp(session, session.setUp);
    }
  }
  return state;
};

/** The day that the user sees: the calendar's pages beside it are inert, and a tab behind another one is hidden. */
export const SHOWN_DAY =
  '[data-testid=dayCardsView] :not([inert], [inert] *, [aria-hidden=true] *) > [data-testid=dayCardsScroll]';

export const slowDown = async (page: Page, rate: number) => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate });
};

/** Opens the app on a slow phone, and fills in the sign-in form without sending it. */
export const openAtSignIn = async (browser: Browser, folder: string) => {
  const state = createStateWithManySessions();
  const { origin, close } = await serve(folder, state);
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
  });
  await context.addInitScript(MOVE_CLOCK);
  const page = await context.newPage();
  page.setDefaultTimeout(20_000);
  await page.goto(origin);
  await fillSignInForm({ page }, player);
  await slowDown(page, SLOWDOWN);
  return {
    page,
    state,
    close: async () => {
      await context.close();
      await close();
    },
  };
};

/** Taps, and measures in the page itself how many milliseconds pass until the selector `drawn` finds something. */
export const timeToDraw = (tapped: Locator, drawn: string) =>
  tapped.evaluate(
    (element: HTMLElement, selector) =>
      new Promise<number>((resolve) => {
        const tappedAt = performance.now();
        const observer = new MutationObserver(() => {
          if (document.querySelector(selector)) {
            observer.disconnect();
            requestAnimationFrame(() => resolve(performance.now() - tappedAt));
          }
        });
        observer.observe(document, {
          childList: true,
          subtree: true,
          attributeFilter: ['inert', 'aria-hidden'],
        });
        element.click();
      }),
    drawn,
  );
