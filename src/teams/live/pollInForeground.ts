import { logError } from '@/core/log';
import { listenToAppState } from '@/platform/device/appState';

/** Repeats the work, with a pause after each run. Stops in the background; runs at once when the app returns. */
export const pollInForeground = (work: () => Promise<unknown>, pauseMs: number) => {
  let isInView = true;
  let isWorking = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const next = async () => {
    isWorking = true;
    await work().catch(logError);
    isWorking = false;
    if (isInView) {
      timer = setTimeout(next, pauseMs);
    }
  };
  const pause = () => {
    isInView = false;
    clearTimeout(timer);
  };
  const stopListening = listenToAppState((state) => {
    if (state === 'background') {
      pause();
    } else if (!isInView) {
      isInView = true;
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
