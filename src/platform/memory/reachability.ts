import type { ReachabilityListener } from '@/platform/device/reachability';

const listeners = new Set<ReachabilityListener>();

export const listenToReachability = (listener: ReachabilityListener) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Lets a test take the phone's network away or give it back. */
export const reportReachability = (isConnected: boolean) => {
  for (const listener of listeners) {
    listener(isConnected);
  }
};
