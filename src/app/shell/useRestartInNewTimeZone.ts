import { useState } from 'react';
import { APP_INTO_FOREGROUND } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { logError } from '@/core/log';
import { useAppDispatch } from '@/core/store/hooks';
import { restartApp, watchTimeZone } from '@/platform/device/restart';
import { unlessBusy } from './unlessBusy';

/** Restarts the app when it comes back in another time zone or, if the user is busy then, at a later return. */
export const useRestartInNewTimeZone = (isCovered: boolean) => {
  const dispatch = useAppDispatch();
  const [hasZoneChanged] = useState(watchTimeZone);
  useAppEvent(APP_INTO_FOREGROUND, () => {
    if (hasZoneChanged()) {
      dispatch(unlessBusy(isCovered, () => restartApp().catch(logError)));
    }
  });
};
