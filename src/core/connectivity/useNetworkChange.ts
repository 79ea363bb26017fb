import { useAppEvent } from '@/core/events/useAppEvent';
import { INTERNET_AVAILABLE_BROADCAST, NO_INTERNET_BROADCAST } from './ConnectivityManager';

/** Runs `callback` when the network is lost or back: what failed may now come from the cache or the server. */
export const useNetworkChange = (callback: () => void) => {
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, callback);
  useAppEvent(NO_INTERNET_BROADCAST, callback);
};
