import { reloadDays } from '@/calendar/reloadDays';
import { AppEventBus, SERVER_CHANGED } from '@/core/events/AppEventBus';
import type { AppStore } from '@/core/store/appStore';
import { refreshChangedParts } from '@/tabs/home/loadHome';

/**
 * Reloads after a change what the home screen and the calendar reload. In the app both are open behind every other
 * scene; this is for tests that don't draw them.
 */
export const refreshOnServerChanges = (store: AppStore) => {
  const record = AppEventBus.listen(SERVER_CHANGED, (change) => {
    store.dispatch(refreshChangedParts(change));
    store.dispatch(reloadDays(change));
  });
  return () => AppEventBus.removeListener(SERVER_CHANGED, record);
};
