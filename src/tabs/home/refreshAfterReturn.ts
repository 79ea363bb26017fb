import { REFRESH_LAZY_CALENDARS } from '@/calendar/calendarEvents';
import { AppEventBus } from '@/core/events/AppEventBus';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import type { AppThunk } from '@/core/store/AppThunk';
import { getToday, MILLIS_IN_MINUTE, timestampToDayStart, wallClockOf } from '@/core/time/time';
import { refreshBenchmarks } from '@/leaderboards/benchmarks/loadBenchmarks';
import { teamChangedRefreshAllData } from '@/teams/teamChanged';
import { refreshHome, reloadMissingParts } from './loadHome';

/** Everything is loaded again at this age, since other phones or the server may have changed it. */
const MAX_AGE_MS = 60 * MILLIS_IN_MINUTE;

const refreshAll = (): AppThunk => (dispatch) => {
  dispatch(refreshHome());
  dispatch(refreshBenchmarks());
  AppEventBus.emit(REFRESH_LAZY_CALENDARS);
};

/**
 * Runs when the app returns to the foreground. Before the first load, which a sign-in starts, it does
 * nothing.
 */
export const refreshAfterReturn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { refreshedAt } = getState().home;
  if (refreshedAt === null) {
    return;
  }
  // The difference is negative if the phone's clock was set back.
  if (Math.abs(Date.now() - refreshedAt) >= MAX_AGE_MS) {
    dispatch(refreshAll());
    return;
  }
  dispatch(reloadMissingParts());
  // A phone that gets no push learns of changes in its teams only now.
  if (!(await PushNotificationService.getSubscriptionState()).isSubscribed) {
    dispatch(teamChangedRefreshAllData());
  }
};

/** Loads everything again in an app that stays open over midnight. */
export const refreshOnNewDay = (): AppThunk => (dispatch, getState) => {
  const { refreshedAt } = getState().home;
  if (refreshedAt !== null && timestampToDayStart(wallClockOf(refreshedAt)) !== getToday()) {
    dispatch(refreshAll());
  }
};
