import { isOffline } from '@/core/connectivity/ConnectivityManager';
import { showOfflineAlertWarning } from './alertUtil';

/** Check this before an action that needs the server: offline it tells the user so and returns false. */
export const ensureOnline = () => {
  if (isOffline()) {
    showOfflineAlertWarning();
    return false;
  }
  return true;
};
