import { endSession } from '@/auth/session/sessionEnd';
import type { AppThunk } from '@/core/store/AppThunk';
import type { SocialAccount } from '@/platform/signIn/SocialAccount';
import { loginNormalUser, loginWithExternal } from './signIn';

/**
 * The service's token opens the session, and the session's own token must then do so again: one that does not
 * would throw the user out at the next start. Answers what to say: nobody has an account for this token, or
 * the sign-in failed, for lack of an answer or half-way, and was undone.
 */
export const signInWithSocialAccount =
  ({ email, token, registrationType }: SocialAccount): AppThunk<Promise<'signedIn' | 'unknown' | 'failed'>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(loginWithExternal(email, token, registrationType)))) {
      const isRefused = getState().login.errorMessage !== undefined;
      return isRefused ? 'unknown' : 'failed';
    }
    if (await dispatch(loginNormalUser({ email: email ?? undefined }, true))) {
      return 'signedIn';
    }
    await dispatch(endSession({ opensSignIn: false }));
    return 'failed';
  };
