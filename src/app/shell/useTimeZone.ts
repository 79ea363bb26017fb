import { useState } from 'react';
import { APP_INTO_FOREGROUND } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { logError } from '@/core/log';
import { router } from '@/core/router/router';
import { isAnythingUnsaved } from '@/core/router/unsaved';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { restartApp, watchTimeZone } from '@/platform/device/restart';

/** Not while a pod is at work, nor over what the player has entered or should finish. */
const restartUnlessBusy =
  (isCovered: boolean): AppThunk =>
  (_dispatch, getState) => {
    const { pod, flash, k5Live } = getState();
    const isPodAtWork = pod.isBusy || flash.progress !== null || k5Live.hasLiveSessionStarted;
    if (!isPodAtWork && !isCovered && !router.isOccupied() && !isAnythingUnsaved()) {
      restartApp().catch(logError);
    }
  };

/** Begins the app anew when it returns in another zone, or at a later return. `isCovered` while a pop-up is open. */
export const useTimeZone = (isCovered: boolean) => {
  const dispatch = useAppDispatch();
  const [hasLeftZone] = useState(watchTimeZone);
  useAppEvent(APP_INTO_FOREGROUND, () => {
    if (hasLeftZone()) {
      dispatch(restartUnlessBusy(isCovered));
    }
  });
};
