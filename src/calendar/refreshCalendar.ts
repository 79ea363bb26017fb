import { AppEventBus } from '@/core/events/AppEventBus';
import type { AppThunk } from '@/core/store/AppThunk';
import { REFRESH_LAZY_CALENDARS } from './calendarEvents';
import { getNextMatchDay } from './nextMatchDay';

/**
 * Asks anew for what lies ahead and on the calendar's pages, which stay until the answers are there. Also for after a
 * change that failed, since only its answer may have been lost.
 */
export const refreshCalendar = (): AppThunk => (dispatch, getState) => {
  const { playerId } = getState().userData;
  if (playerId !== null) {
    dispatch(getNextMatchDay(playerId));
    AppEventBus.emit(REFRESH_LAZY_CALENDARS);
  }
};
