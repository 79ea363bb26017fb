import { batchLoadCardsForDays } from '@/calendar/days';
import type { AppThunk } from '@/core/store/AppThunk';
import { refreshBenchmarks } from '@/leaderboards/benchmarks/loadBenchmarks';
import { LEADERBOARDS_RESET, selectShowsLeaderboards } from '@/leaderboards/leaderboardsSlice';
import { forceRefreshLeaderboards } from '@/leaderboards/loadLeaderboards';
import { loadHomePart } from '@/tabs/home/loadHome';

/** Other days are loaded when they are opened. */
const reloadDayCards =
  (playerId: number): AppThunk =>
  (dispatch, getState) => {
    const days = Object.entries(getState().calendar.dayCards).flatMap(([day, { cards, squadDayCards }]) =>
      cards.length + squadDayCards.length > 0 ? Number(day) : [],
    );
    if (days.length > 0) {
      dispatch(batchLoadCardsForDays(playerId, days));
    }
  };

/** The server writes figures in the user's units, so that all that is on screen comes anew after a change. */
export const reloadFigures = (): AppThunk => (dispatch, getState) => {
  const { playerId } = getState().userData;
  if (playerId === null) {
    return;
  }
  // With the units themselves, so that the old ones do not come back from the phone's store.
  for (const part of ['units', 'profile', 'latestSession', 'personalBests', 'teamTrends'] as const) {
    dispatch(loadHomePart(part));
  }
  dispatch(refreshBenchmarks());
  dispatch(reloadDayCards(playerId));
  if (selectShowsLeaderboards(getState())) {
    // Those that the player has looked at are kept until the next ranking.
    dispatch(LEADERBOARDS_RESET());
    dispatch(forceRefreshLeaderboards());
  }
};
