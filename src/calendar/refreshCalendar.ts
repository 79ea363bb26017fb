import { AppEventBus } from '@/core/events/AppEventBus';
import type { AppThunk } from '@/core/store/AppThunk';
import { REFRESH_LAZY_CALENDARS } from './calendarEvents';
import { getNextMatchDay } from './nextMatchDay';

/**
 * Reloads the next plans and the calendar's pages, which stay on screen meanwhile. Call this after a failed
 * change too, since the server may have made the change although its answer was lost.
 */
export const refreshCalendar = (): AppThunk => (dispatch, getState) => {
  const { playerId } = getState().userData;
  if (playerId !== null) {
    dispatch(getNextMatchDay(playerId));
    AppEventBus.emit(REFRESH_LAZY_CALENDARS);
  }
};
