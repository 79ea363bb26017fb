import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { showOfflineAlertWarning } from './alertUtil';

/** Check this before an action that needs the server: offline it tells the user so and returns false. */
export const canReachServer = () => {
  const isOffline = ConnectivityManager.getInstance().isOfflineModeOn();
  if (isOffline) {
    showOfflineAlertWarning();
  }
  return !isOffline;
};
