import { appStore } from '@/core/store/appStore';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { steadyProgress } from '@/pod/upload/syncProgress';
import { MAX_SILENCE_MS } from './failWhenSilent';
import { FLASH_ENDED, FLASH_PROGRESS, FLASH_SILENT, FLASH_STUCK } from './flashSlice';

const STUCK_AFTER_MS = 10 * MILLIS_IN_MINUTE;

/** Tells the store of a flash that begins now, whoever is signed in. */
export const followFlash = () => {
  let timers: ReturnType<typeof setTimeout>[] = [];
  const stopTimers = () => timers.forEach(clearTimeout);
  const waitForSign = () => {
    stopTimers();
    timers = [
      setTimeout(() => appStore.dispatch(FLASH_SILENT()), MAX_SILENCE_MS),
      setTimeout(() => appStore.dispatch(FLASH_STUCK()), STUCK_AFTER_MS),
    ];
  };
  const tell = (percent: number) => appStore.dispatch(FLASH_PROGRESS(percent));
  const report = steadyProgress(tell);
  tell(0);
  waitForSign();
  return {
    heard: (percent: number) => {
      waitForSign();
      report(percent);
    },
    /** Call it when the pod has received the whole firmware and restarts. */
    written: () => tell(100),
    end: () => {
      stopTimers();
      appStore.dispatch(FLASH_ENDED());
    },
  };
};
