import { useAppEvent } from '@/core/events/useAppEvent';
import { INTERNET_AVAILABLE_BROADCAST, NO_INTERNET_BROADCAST } from './ConnectivityManager';

/** For what failed, or came from the phone's store: it can be had when the network is back or the store begins to answer. */
export const useNetworkChange = (callback: () => void) => {
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, callback);
  useAppEvent(NO_INTERNET_BROADCAST, callback);
};
