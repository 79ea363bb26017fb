import type { ReachabilityListener } from './reachability';

export const listenToReachability = (listener: ReachabilityListener) => {
  const report = () => listener(navigator.onLine);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  // A phone also reports its current state to a new listener.
  const first = setTimeout(report);
  return () => {
    clearTimeout(first);
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
};
