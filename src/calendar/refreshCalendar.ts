import { AppEventBus } from '@/core/events/AppEventBus';
import type { AppThunk } from '@/core/store/AppThunk';
import { REFRESH_LAZY_CALENDARS } from './calendarEvents';
import { getNextMatchDay } from './nextMatchDay';

/**
 * Loads the next plans and the calendar's pages again. The pages stay until the answers arrive. Call this after a
 * failed change too, since perhaps only the server's answer was lost.
 */
export const refreshCalendar = (): AppThunk => (dispatch, getState) => {
  const { playerId } = getState().userData;
  if (playerId !== null) {
    dispatch(getNextMatchDay(playerId));
    AppEventBus.emit(REFRESH_LAZY_CALENDARS);
  }
};
