import { listenToReachability } from '@/platform/device/reachability';

/** Resolves once the phone reports a network. */
export const untilConnected = () =>
  new Promise<void>((resolve) => {
    const stop = listenToReachability((isConnected) => {
      if (isConnected) {
        resolve();
        // The first report may come before `stop` has its value.
        setTimeout(() => stop());
      }
    });
  });
