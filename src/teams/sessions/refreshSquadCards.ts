import { loadCardsForDay } from '@/calendar/days';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToMillis } from '@/core/time/time';
import { getLatestSession } from '@/sessions/latest/latestSession';

/** Loads anew what the calendar and the home screen show of the squads' day (Unix seconds). */
export const refreshSquadCards =
  (dayStartTimestamp: number): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (playerId !== null) {
      dispatch(getLatestSession(playerId));
      await dispatch(loadCardsForDay(playerId, timestampToMillis(dayStartTimestamp)));
    }
  };
