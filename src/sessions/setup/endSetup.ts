import { SESSION_SETUP } from '@/calendar/calendarEvents';
import { loadCardsForDay, loadSessionDaysInTimeFrame, markDayAsSelected } from '@/calendar/days';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { AppEventBus } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_DAY } from '@/core/time/time';
import { refreshBenchmarks } from '@/leaderboards/benchmarks/loadBenchmarks';
import { refreshProfileValues } from '@/profile/loadProfile';
import { getLatestSession } from '@/sessions/latest/latestSession';

/** Back to where the wizard was opened, or on to the calendar. */
const leaveWizard = (isSessionDetailsFlow = false, isHomeFlow = false) => {
  if (isHomeFlow && !isSessionDetailsFlow) {
    router.popTo('sessionCards');
    return;
  }
  router.popTo('sessionSetupType');
  router.pop();
  if (isSessionDetailsFlow) {
    // The details below still show the session as it was.
    router.pop();
  }
};

/** Loads anew what depends on the session that was set up, without waiting for it, and leaves the wizard. */
export const endSetup = (): AppThunk => (dispatch, getState) => {
  const { sessionSetup, syncSessions, calendar, userData } = getState();
  const { opening, sessionDetails } = sessionSetup;
  const { playerId } = userData;
  if (sessionDetails && playerId !== null) {
    const start = sessionDetails.sessionTimestampStart;
    dispatch(loadCardsForDay(playerId, start));
    dispatch(markDayAsSelected(start));
    dispatch(loadSessionDaysInTimeFrame(playerId, start, start + MILLIS_IN_DAY));
    dispatch(refreshProfileValues(playerId));
    dispatch(refreshBenchmarks());
    const hasMoreToSetUp =
      opening?.inSyncedSessionsFlow && syncSessions.unsetSessions.some(({ isSetup }) => !isSetup);
    if (!hasMoreToSetUp) {
      dispatch(getLatestSession(playerId));
    }
    AppEventBus.emit(SESSION_SETUP, start);
    if (start > (calendar.nextPlannedMatchDays.at(-1) ?? 0)) {
      dispatch(getNextMatchDay(playerId, start));
    }
  }
  leaveWizard(opening?.isSessionDetailsFlow, opening?.isHomeFlow);
};
