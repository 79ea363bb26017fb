import { appStore } from '@/core/store/appStore';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { throttleProgress } from '@/pod/upload/syncProgress';
import { FLASH_ENDED, FLASH_PROGRESS, FLASH_SILENT, FLASH_STUCK } from './flashSlice';
import { MAX_SILENCE_MS } from './withSilenceTimeout';

const STUCK_AFTER_MS = 10 * MILLIS_IN_MINUTE;

/** Starts to report the progress of a firmware update to the store, whoever is signed in. */
export const startFlashReport = () => {
  let timers: ReturnType<typeof setTimeout>[] = [];
  const stopTimers = () => timers.forEach(clearTimeout);
  const restartTimers = () => {
    stopTimers();
    timers = [
      setTimeout(() => appStore.dispatch(FLASH_SILENT()), MAX_SILENCE_MS),
      setTimeout(() => appStore.dispatch(FLASH_STUCK()), STUCK_AFTER_MS),
    ];
  };
  const setProgress = (percent: number) => appStore.dispatch(FLASH_PROGRESS(percent));
  const report = throttleProgress(setProgress);
  setProgress(0);
  restartTimers();
  return {
    reportProgress: (percent: number) => {
      restartTimers();
      report(percent);
    },
    /** Call it when the pod has received the whole firmware and restarts. */
    reportWritten: () => setProgress(100),
    end: () => {
      stopTimers();
      appStore.dispatch(FLASH_ENDED());
    },
  };
};
