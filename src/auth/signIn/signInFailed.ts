import { failureOf } from '@/core/api/answers/RequestFailure';
import { reasonOf } from '@/core/api/answers/serverErrors';
import type { AppThunk } from '@/core/store/AppThunk';
import { LOGIN_USER_FAILED } from './loginSlice';

/** Stores why a sign-in failed, for the screens to show. A cancelled sign-in shows no error. */
export const signInFailed =
  (error: unknown): AppThunk<false> =>
  (dispatch) => {
    const failure = failureOf(error);
    if (failure.kind !== 'cancelled') {
      dispatch(LOGIN_USER_FAILED(reasonOf(failure)));
    }
    return false;
  };
