import { endSession } from '@/auth/session/sessionEnd';
import { loginWithExternal, loginWithToken } from '@/auth/signIn/signIn';
import type { AppThunk } from '@/core/store/AppThunk';
import { RegistrationTypes } from '@/platform/signIn/RegistrationTypes';
import type { SocialAccount } from '@/platform/signIn/SocialAccount';

/** `unknown`: the server knows no account for this user. */
type Outcome = 'signedIn' | 'unknown' | 'failed' | 'cancelled';

/**
 * Signs in with the service's token, then checks the token of the new session by signing in with it. If the check
 * fails, it ends the session, since the user would be signed out at the next start anyway.
 */
export const signInWithSocialAccount =
  ({ email, token, registrationType }: Omit<SocialAccount, 'name'>): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    // Apple may give a relay address instead of the user's own, for which the server finds no account.
    const userName = registrationType === RegistrationTypes.Apple ? null : email;
    const outcome = await dispatch(loginWithExternal(userName, token, registrationType));
    if (outcome !== 'signedIn') {
      const outcomes = { refused: 'unknown', unreachable: 'failed', cancelled: 'cancelled' } as const;
      return outcomes[outcome];
    }
    if (await dispatch(loginWithToken({ userName, isSocialSignIn: true }))) {
      return 'signedIn';
    }
    await dispatch(endSession({ opensSignIn: false }));
    return 'failed';
  };
