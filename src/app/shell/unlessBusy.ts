import { router } from '@/core/router/router';
import { isAnythingUnsaved } from '@/core/router/unsaved';
import type { AppThunk } from '@/core/store/AppThunk';

/**
 * Runs `step`, which closes what is open, unless a pod is working or the player has something unsaved or
 * unfinished. `isCovered` is true while a pop-up is open.
 */
export const unlessBusy =
  (isCovered: boolean, step: () => void): AppThunk =>
  (_dispatch, getState) => {
    const { pod, flash, k5Live } = getState();
    const isPodAtWork = pod.isBusy || flash.progress !== null || k5Live.hasLiveSessionStarted;
    if (!isPodAtWork && !isCovered && !router.isOccupied() && !isAnythingUnsaved()) {
      step();
    }
  };
