import { logError } from '@/core/log';
import { listenToAppState } from '@/platform/device/appState';

/** Repeats the work with a pause after each time, but not while the app is in the background. */
export const repeatInView = (work: () => Promise<unknown>, pauseMs: number) => {
  let isInView = true;
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const next = async () => {
    if (isInView) {
      await work().catch(logError);
    }
    if (!isOver) {
      timer = setTimeout(next, pauseMs);
    }
  };
  const stopListening = listenToAppState((state) => {
    isInView = state !== 'background';
  });
  next();
  return () => {
    isOver = true;
    clearTimeout(timer);
    stopListening();
  };
};
