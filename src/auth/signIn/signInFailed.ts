import { clearAuthToken } from '@/core/api/authToken';
import { failureOf } from '@/core/api/RequestFailure';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { LOGIN_USER_FAILED } from './loginSlice';
import { serverWords } from './serverErrors';

/**
 * Tells the screens why a sign-in failed. A lost connection says nothing of the stored token, so only a
 * refusal may clear it, and only where it is not the token of somebody who is signed in.
 */
export const signInFailed =
  (error: unknown, { mayClearToken }: { mayClearToken: boolean }): AppThunk<Promise<false>> =>
  async (dispatch, _getState, { changeSession }) => {
    const failure = failureOf(error);
    if (failure.kind === 'refused' && mayClearToken) {
      await clearAuthToken(changeSession).catch(logError);
    }
    dispatch(LOGIN_USER_FAILED(serverWords(failure)));
    return false;
  };
