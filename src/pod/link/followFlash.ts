import { appStore } from '@/core/store/appStore';
import { steadyProgress } from '@/pod/upload/syncProgress';
import { MAX_SILENCE_MS } from './failWhenSilent';
import { FLASH_ENDED, FLASH_PROGRESS, FLASH_SILENT } from './flashSlice';

/** Tells the store of a flash that begins now, whoever is signed in. */
export const followFlash = () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const waitForSign = () => {
    clearTimeout(timer);
    timer = setTimeout(() => appStore.dispatch(FLASH_SILENT()), MAX_SILENCE_MS);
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
    /** The pod has it all, and restarts. */
    written: () => tell(100),
    end: () => {
      clearTimeout(timer);
      appStore.dispatch(FLASH_ENDED());
    },
  };
};
