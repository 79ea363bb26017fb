import type { RootState } from '@/app/rootReducer';
import type { Change } from '@/core/api/changes/change';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { APP_INTO_FOREGROUND, AppEventBus } from '@/core/events/AppEventBus';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_DAY, MILLIS_IN_MINUTE } from '@/core/time/time';
import {
  LEADERBOARDS_OUTDATED,
  nextRankingTimeOf,
  selectDefaultLeaderboard,
  selectShowsLeaderboards,
} from './leaderboardsSlice';
import { forceRefreshLeaderboards, tryRefreshLeaderboards } from './loadLeaderboards';

/** The pause between two requests while the server is late with its new ranking. */
const COOLDOWN_MS = 2 * MILLIS_IN_MINUTE;
/** A timer can't run for longer than 24 days, so the poll wakes up at least once a day. */
const MAX_WAIT_MS = MILLIS_IN_DAY;

const msUntilNextRanking = (state: RootState) => {
  const shown = selectDefaultLeaderboard(state);
  return shown ? Math.min(Math.max(nextRankingTimeOf(shown) - Date.now(), 0), MAX_WAIT_MS) : 0;
};

/** Ends the current wait of the poll, if there is one. */
let endPollWait = () => {};

/**
 * Waits for the given time. Ends early when the session ends, when the network is back, and when the app
 * returns to the foreground, because timers stand still while the phone sleeps.
 */
const waitInSession = (ms: number, session: AbortSignal) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      session.removeEventListener('abort', end);
      AppEventBus.removeListener(APP_INTO_FOREGROUND, foregroundListener);
      AppEventBus.removeListener(INTERNET_AVAILABLE_BROADCAST, onlineListener);
      resolve();
    };
    const timer = setTimeout(end, ms);
    session.addEventListener('abort', end);
    const foregroundListener = AppEventBus.listen(APP_INTO_FOREGROUND, end);
    const onlineListener = AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, end);
    endPollWait = end;
  });

/** True when the server has answered and the player is in no leaderboard. */
const isInNoLeaderboard = (state: RootState) =>
  state.leaderboards.ownIds !== null && selectDefaultLeaderboard(state) === undefined;

/** The session whose leaderboards are polled. */
let polledSession: AbortSignal | null = null;

/**
 * Loads the player's leaderboards, and again after each new ranking, until the session ends or the player is
 * in none. Every screen that shows leaderboards may call it, without awaiting it: only one poll runs at a
 * time.
 */
export const beginLeaderboardsPoll =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const session = api.signal;
    const shouldPoll = () =>
      !session.aborted && selectShowsLeaderboards(getState()) && !isInNoLeaderboard(getState());
    if (polledSession === session) {
      return;
    }
    polledSession = session;
    while (shouldPoll()) {
      await waitInSession(msUntilNextRanking(getState()), session);
      if (shouldPoll()) {
        // Sends no request if the wait ended before a new ranking was due.
        await dispatch(tryRefreshLeaderboards());
      }
      if (shouldPoll()) {
        await waitInSession(COOLDOWN_MS, session);
      }
    }
    if (polledSession === session) {
      polledSession = null;
    }
  };

/**
 * Looks again for leaderboards if the player was in none, as they may have entered one. Then starts the poll.
 */
export const recheckLeaderboards = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectShowsLeaderboards(getState()) && isInNoLeaderboard(getState())) {
    await dispatch(forceRefreshLeaderboards());
  }
  dispatch(beginLeaderboardsPoll());
};

/**
 * Reloads the leaderboards after a change that may affect them. A first session may bring the player into
 * one, the profile decides which category they are in, and the figures are in the player's units.
 */
export const refreshChangedLeaderboards =
  ({ subject }: Change): AppThunk =>
  (dispatch) => {
    const changesRanking = subject === 'profile' || subject === 'units';
    if (changesRanking) {
      // Without this, opened leaderboards would count as current until the next ranking. They are not
      // deleted, because the change may have failed.
      dispatch(LEADERBOARDS_OUTDATED());
      endPollWait();
    }
    if (changesRanking || subject === 'sessions') {
      dispatch(recheckLeaderboards());
    }
  };
