import { failureOf, type RequestFailure } from '@/core/api/RequestFailure';
import { ERROR_EXPIRED_TOKEN, reasonOf, serverWords } from '@/core/api/serverErrors';
import type { AppThunk } from '@/core/store/AppThunk';
import { LOGIN_USER_FAILED } from './loginSlice';

/** Load balancers answer 403 and 404 too, so only 401 or the server's own key says that a token is invalid. */
export const isTokenRefused = (failure: RequestFailure) =>
  failure.kind === 'refused' &&
  (failure.response?.status === 401 || serverWords(failure)?.includes(ERROR_EXPIRED_TOKEN) === true);

/** Stores why a sign-in failed, for the screens. A cancelled one has no message. */
export const signInFailed =
  (error: unknown): AppThunk<false> =>
  (dispatch) => {
    const failure = failureOf(error);
    if (failure.kind !== 'ended') {
      dispatch(LOGIN_USER_FAILED(reasonOf(failure)));
    }
    return false;
  };
