import { logError } from '@/core/log';
import { listenToAppState } from '@/platform/device/appState';

/**
 * Runs the work again and again, with a pause after each run. It stops while the app is in the background,
 * and runs at once when the app returns. Call the returned function to end it.
 */
export const pollInForeground = (work: () => Promise<unknown>, pauseMs: number) => {
  let isInForeground = true;
  let isWorking = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const next = async () => {
    isWorking = true;
    await work().catch(logError);
    isWorking = false;
    if (isInForeground) {
      timer = setTimeout(next, pauseMs);
    }
  };
  const pause = () => {
    isInForeground = false;
    clearTimeout(timer);
  };
  const stopListening = listenToAppState((state) => {
    if (state === 'background') {
      pause();
    } else if (!isInForeground) {
      isInForeground = true;
      if (!isWorking) {
        next();
      }
    }
  });
  next();
  return () => {
    pause();
    stopListening();
  };
};
