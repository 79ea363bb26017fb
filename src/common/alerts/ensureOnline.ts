import { isOffline } from '@/core/connectivity/ConnectivityManager';
import { showOfflineAlertWarning } from './alertUtil';

/** Call this before an action that needs the server. If the app is offline, it tells the user and returns false. */
export const ensureOnline = () => {
  if (isOffline()) {
    showOfflineAlertWarning();
    return false;
  }
  return true;
};
