import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';

interface LoadOutcome {
  hasArrived: boolean;
  /** What arrived may come from the phone's store, and is to be asked for again with a network. */
  isProvisional: boolean;
}

const isOffline = () => ConnectivityManager.getInstance().isOfflineModeOn();

export const runLoad = async (load: () => Promise<boolean>): Promise<LoadOutcome> => {
  const wasOffline = isOffline();
  const hasArrived = await load().catch(() => false);
  return { hasArrived, isProvisional: hasArrived && (wasOffline || isOffline()) };
};
