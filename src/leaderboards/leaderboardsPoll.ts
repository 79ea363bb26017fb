import type { RootState } from '@/app/rootReducer';
import type { Change } from '@/core/api/changes/change';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { APP_INTO_FOREGROUND, AppEventBus } from '@/core/events/AppEventBus';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_DAY, MILLIS_IN_MINUTE } from '@/core/time/time';
import {
  LEADERBOARDS_OUTDATED,
  nextRunOf,
  selectDefaultLeaderboard,
  selectShowsLeaderboards,
} from './leaderboardsSlice';
import { forceRefreshLeaderboards, tryRefreshLeaderboards } from './loadLeaderboards';

/** The server may be late with its new ranking. */
const COOLDOWN_MS = 2 * MILLIS_IN_MINUTE;
/** Timers can't run for weeks, so the poll may wake up early. */
const LONGEST_WAIT_MS = MILLIS_IN_DAY;

const untilNextRun = (state: RootState) => {
  const shown = selectDefaultLeaderboard(state);
  return shown ? Math.min(Math.max(nextRunOf(shown) - Date.now(), 0), LONGEST_WAIT_MS) : 0;
};

/** Ends the running poll's wait, if it waits. */
let lookNow = () => {};

/**
 * Ends early, without a timer left, when the session does, when the network is back, and when the app is: timers stand
 * still while the phone sleeps.
 */
const waitInSession = (ms: number, session: AbortSignal) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      session.removeEventListener('abort', end);
      AppEventBus.removeListener(APP_INTO_FOREGROUND, returns);
      AppEventBus.removeListener(INTERNET_AVAILABLE_BROADCAST, online);
      resolve();
    };
    const timer = setTimeout(end, ms);
    session.addEventListener('abort', end);
    const returns = AppEventBus.listen(APP_INTO_FOREGROUND, end);
    const online = AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, end);
    lookNow = end;
  });

/** The server has answered, and the player is in no leaderboard. */
const isInNone = (state: RootState) =>
  state.leaderboards.own !== null && selectDefaultLeaderboard(state) === undefined;

/** The session whose leaderboards are polled. */
let polledSession: AbortSignal | null = null;

/**
 * Loads the player's leaderboards, and again after each of the server's ranking runs, until the session ends
 * or the player is in none. Any screen that shows them may call it: there is one poll at most, and nobody waits for
 * its end.
 */
export const beginLeaderboardsPoll =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const session = api.signal;
    const goesOn = () => !session.aborted && selectShowsLeaderboards(getState()) && !isInNone(getState());
    if (polledSession === session) {
      return;
    }
    polledSession = session;
    while (goesOn()) {
      await waitInSession(untilNextRun(getState()), session);
      if (goesOn()) {
        // Asks nothing when the wait ended early.
        await dispatch(tryRefreshLeaderboards());
      }
      if (goesOn()) {
        await waitInSession(COOLDOWN_MS, session);
      }
    }
    if (polledSession === session) {
      polledSession = null;
    }
  };

/** For when a player who was in no leaderboard may have come into one, if only by the server's latest ranking. */
export const lookForLeaderboards = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectShowsLeaderboards(getState()) && isInNone(getState())) {
    await dispatch(forceRefreshLeaderboards());
  }
  dispatch(beginLeaderboardsPoll());
};

/**
 * A first session may bring the player into one; another sport, position or age leads to another category, and the
 * figures are written in the player's units.
 */
export const refreshChangedLeaderboards =
  ({ subject }: Change): AppThunk =>
  (dispatch) => {
    const changesRanking = subject === 'profile' || subject === 'units';
    if (changesRanking) {
      // Those that the player has looked at are kept until the next ranking. The change may also have failed.
      dispatch(LEADERBOARDS_OUTDATED());
      lookNow();
    }
    if (changesRanking || subject === 'sessions') {
      dispatch(lookForLeaderboards());
    }
  };
