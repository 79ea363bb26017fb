import { router } from '@/core/router/router';
import { isAnythingUnsaved } from '@/core/router/unsaved';
import type { AppThunk } from '@/core/store/AppThunk';

/**
 * Runs a step that closes what is open, but not while a pod is at work, nor over what the player has entered or should
 * finish. `isCovered` while a pop-up is open.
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
