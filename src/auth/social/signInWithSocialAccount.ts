import { endSession } from '@/auth/session/sessionEnd';
import { loginWithExternal, loginWithToken } from '@/auth/signIn/signIn';
import type { AppThunk } from '@/core/store/AppThunk';
import { RegistrationTypes } from '@/platform/signIn/RegistrationTypes';
import type { SocialAccount } from '@/platform/signIn/SocialAccount';

/** `unknown`: the server knows no account for this user. */
type Outcome = 'signedIn' | 'unknown' | 'failed' | 'cancelled';

/**
 * The service's token opens the session, and the session's own token must then do so again: one that does not
 * would throw the user out at the next start. A sign-in that fails half-way is undone.
 */
export const signInWithSocialAccount =
  ({ email, token, registrationType }: Omit<SocialAccount, 'name'>): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    // Apple's may be the address of a relay, by which the server knows nobody.
    const userName = registrationType === RegistrationTypes.Apple ? null : email;
    const outcome = await dispatch(loginWithExternal(userName, token, registrationType));
    if (outcome !== 'signedIn') {
      const outcomes = { refused: 'unknown', unreachable: 'failed', ended: 'cancelled' } as const;
      return outcomes[outcome];
    }
    if (await dispatch(loginWithToken({ userName, isSocialSignIn: true }))) {
      return 'signedIn';
    }
    await dispatch(endSession({ opensSignIn: false }));
    return 'failed';
  };
