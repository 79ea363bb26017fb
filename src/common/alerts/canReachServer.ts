import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { showOfflineAlertWarning } from './alertUtil';

/** Stands before an action that needs the server. Tells the user when it can't be done now. */
export const canReachServer = () => {
  const isOffline = ConnectivityManager.getInstance().isOfflineModeOn();
  if (isOffline) {
    showOfflineAlertWarning();
  }
  return !isOffline;
};
