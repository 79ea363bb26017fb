import { useState } from 'react';
import { APP_INTO_FOREGROUND } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { logError } from '@/core/log';
import { useAppDispatch } from '@/core/store/hooks';
import { restartApp, watchTimeZone } from '@/platform/device/restart';
import { unlessBusy } from './unlessBusy';

/** Begins the app anew when it returns in another zone, or at a later return. */
export const useTimeZone = (isCovered: boolean) => {
  const dispatch = useAppDispatch();
  const [hasLeftZone] = useState(watchTimeZone);
  useAppEvent(APP_INTO_FOREGROUND, () => {
    if (hasLeftZone()) {
      dispatch(unlessBusy(isCovered, () => restartApp().catch(logError)));
    }
  });
};
