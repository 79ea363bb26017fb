import { reloadDays } from '@/calendar/reloadDays';
import { AppEventBus, SERVER_CHANGED } from '@/core/events/AppEventBus';
import type { AppStore } from '@/core/store/appStore';
import { refreshChangedParts } from '@/tabs/home/loadHome';

/**
 * After a change, reloads the same data as the home screen and the calendar, which stay open behind every other
 * scene of the app. It is for tests that don't draw these two.
 */
export const refreshOnServerChanges = (store: AppStore) => {
  const listener = AppEventBus.listen(SERVER_CHANGED, (change) => {
    store.dispatch(refreshChangedParts(change));
    store.dispatch(reloadDays(change));
  });
  return () => AppEventBus.removeListener(SERVER_CHANGED, listener);
};
