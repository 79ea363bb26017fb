import { INITIAL_DATE_CHANGED } from '@/calendar/calendarSlice';
import { loadCardsForDay } from '@/calendar/days';
import { load } from '@/core/api/answers/load';
import { SESSION_LATEST } from '@/core/api/endpoints';
import { AppEventBus, CALENDAR_SELECT_DAY_EVENT } from '@/core/events/AppEventBus';
import { isUserKiosk } from '@/core/kiosk';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToDayStart } from '@/core/time/time';
import { LatestSessionInfo } from './LatestSessionInfo';
import { LATEST_SESSION_FAILED, LATEST_SESSION_RECEIVED } from './latestSessionActions';

/** Followed by the player's id. */
export const LATEST_SESSION_LOADING_ID = 'LATEST_SESSION_';

/** A kiosk's calendar opens on the day of the latest session. */
const showDayOfLatestSession =
  (playerId: number): AppThunk =>
  (dispatch, getState) => {
    const { latestSession } = getState().home.latestSession;
    if (latestSession) {
      const dayStart = timestampToDayStart(latestSession.startTime);
      dispatch(INITIAL_DATE_CHANGED(dayStart));
      dispatch(loadCardsForDay(playerId, dayStart));
      AppEventBus.emit(CALENDAR_SELECT_DAY_EVENT, { dayStart });
    }
  };

export const getLatestSession =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const hasArrived = await dispatch(
      load(SESSION_LATEST({ playerId }), LatestSessionInfo, LATEST_SESSION_RECEIVED, {
        loadingId: `${LATEST_SESSION_LOADING_ID}${playerId}`,
      }),
    );
    if (!hasArrived) {
      dispatch(LATEST_SESSION_FAILED());
      return false;
    }
    // True avoids the toast, since the user has done nothing here that a kiosk forbids.
    if (isUserKiosk(true)) {
      dispatch(showDayOfLatestSession(playerId));
    }
    return true;
  };
