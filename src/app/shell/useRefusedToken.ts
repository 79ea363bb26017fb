import { useRef } from 'react';
import { checkToken } from '@/app/landing/startUp';
import { APP_INTO_FOREGROUND, TOKEN_REFUSED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch } from '@/core/store/hooks';
import { unlessBusy } from './unlessBusy';

/** Finds out whether the session has ended while the app was away: once a return, since a sign-in asks for all again. */
export const useRefusedToken = (isCovered: boolean) => {
  const dispatch = useAppDispatch();
  const isUnsure = useRef(false);
  useAppEvent(APP_INTO_FOREGROUND, () => {
    isUnsure.current = true;
  });
  useAppEvent(TOKEN_REFUSED, () => {
    if (isUnsure.current) {
      dispatch(
        unlessBusy(isCovered, () => {
          isUnsure.current = false;
          dispatch(checkToken());
        }),
      );
    }
  });
};
