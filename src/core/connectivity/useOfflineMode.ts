import { useSyncExternalStore } from 'react';
import { AppEventBus } from '@/core/events/AppEventBus';
import { INTERNET_AVAILABLE_BROADCAST, isOffline, NO_INTERNET_BROADCAST } from './ConnectivityManager';

const listen = (onChange: () => void) => {
  const lost = AppEventBus.listen(NO_INTERNET_BROADCAST, onChange);
  const back = AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, onChange);
  return () => {
    AppEventBus.removeListener(NO_INTERNET_BROADCAST, lost);
    AppEventBus.removeListener(INTERNET_AVAILABLE_BROADCAST, back);
  };
};

/** Whether the server cannot be reached. The component renders again when this changes. */
export const useOfflineMode = () => useSyncExternalStore(listen, isOffline);
