import { useRef } from 'react';
import { checkToken } from '@/app/landing/startUp';
import { APP_INTO_FOREGROUND, TOKEN_REFUSED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch } from '@/core/store/hooks';
import { unlessBusy } from './unlessBusy';

/**
 * Checks whether the session has ended when the server refuses the token after the app has come back. Only once for
 * each return: the new sign-in loads everything again, which may be refused again.
 */
export const useRefusedToken = (isCovered: boolean) => {
  const dispatch = useAppDispatch();
  const mayCheckToken = useRef(false);
  useAppEvent(APP_INTO_FOREGROUND, () => {
    mayCheckToken.current = true;
  });
  useAppEvent(TOKEN_REFUSED, () => {
    if (mayCheckToken.current) {
      dispatch(
        unlessBusy(isCovered, () => {
          mayCheckToken.current = false;
          dispatch(checkToken());
        }),
      );
    }
  });
};
