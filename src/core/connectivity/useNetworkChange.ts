import { useAppEvent } from '@/core/events/useAppEvent';
import { INTERNET_AVAILABLE_BROADCAST, NO_INTERNET_BROADCAST } from './ConnectivityManager';

/**
 * Runs `callback` when the network is lost or back, since the cache or the server may now answer a failed request.
 */
export const useNetworkChange = (callback: () => void) => {
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, callback);
  useAppEvent(NO_INTERNET_BROADCAST, callback);
};
