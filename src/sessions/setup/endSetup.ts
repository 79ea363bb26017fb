import { CALENDAR_CLOSE, SESSION_SETUP } from '@/calendar/calendarEvents';
import { markDayAsSelected } from '@/calendar/days';
import { AppEventBus } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';

/** Returns to the screen that opened the set-up, or goes on to the calendar. */
const leaveSetup = (isSessionDetailsFlow = false, isHomeFlow = false) => {
  if (isHomeFlow && !isSessionDetailsFlow) {
    router.popTo('sessionCards');
    return;
  }
  router.popTo('sessionSetupType');
  router.pop();
  if (isSessionDetailsFlow) {
    // Also closes the session's details, which still show the old data.
    router.pop();
  }
};

/** Selects the day of the session in the calendar, and leaves the set-up. */
export const endSetup = (): AppThunk => (dispatch, getState) => {
  const { setupProps, sessionDetails } = getState().sessionSetup;
  if (sessionDetails) {
    const start = sessionDetails.sessionTimestampStart;
    dispatch(markDayAsSelected(start));
    AppEventBus.emit(CALENDAR_CLOSE);
    AppEventBus.emit(SESSION_SETUP, start);
  }
  leaveSetup(setupProps?.isSessionDetailsFlow, setupProps?.isHomeFlow);
};
