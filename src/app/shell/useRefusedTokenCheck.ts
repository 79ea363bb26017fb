import { useRef } from 'react';
import { checkToken } from '@/app/landing/startUp';
import { APP_INTO_FOREGROUND, TOKEN_REFUSED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch } from '@/core/store/hooks';
import { unlessBusy } from './unlessBusy';

/**
 * If the server refuses the token after the app has come back from the background, the session may have
 * ended, so the token is checked. This happens only once after each return: the check signs the user in
 * again, which sends many requests, and these may be refused too.
 */
export const useRefusedTokenCheck = (isCovered: boolean) => {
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
