import { useAppEvent } from '@/core/events/useAppEvent';
import { INTERNET_AVAILABLE_BROADCAST, NO_INTERNET_BROADCAST } from './ConnectivityManager';

/**
 * Runs `callback` when the network is lost or comes back. A request that failed before may then succeed: without a
 * network, the cache on the phone answers it.
 */
export const useNetworkChange = (callback: () => void) => {
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, callback);
  useAppEvent(NO_INTERNET_BROADCAST, callback);
};
