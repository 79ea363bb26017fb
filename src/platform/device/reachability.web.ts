import type { ReachabilityListener } from './reachability';

export const listenToReachability = (listener: ReachabilityListener) => {
  const report = () => listener(navigator.onLine);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  // A phone reports the present state too.
  const first = setTimeout(report);
  return () => {
    clearTimeout(first);
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
};
