import type { LoginResponse } from '@/auth/signIn/LoginResponse';
import type { GrantedSession } from '@/auth/signIn/requestSession';
import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { showKioskToast } from '@/core/kiosk';
import { cancelAll, cancellable } from '@/core/session/cancellable';
import type { AppThunk } from '@/core/store/AppThunk';
import { untilSessionEnded } from './sessionEnd';
import { type SignInKind, startSession } from './sessionStart';
import { sessionUser } from './storedUser';

interface OpenSessionOptions extends SignInKind {
  /** The stored token, if its session is resumed. Left out for a new sign-in. */
  token?: string | null;
}

/** Asks the server for a session and starts it. If the request fails or is cancelled, nothing changes. */
export const openSession =
  (
    fetchSession: (api: Api) => Promise<GrantedSession>,
    { token, ...kind }: OpenSessionOptions = {},
  ): AppThunk<Promise<LoginResponse>> =>
  async (dispatch, getState) => {
    const isNewSignIn = token === undefined;
    // Nobody else can sign in on a kiosk phone. Its session ends only with the kiosk's code.
    if (isNewSignIn && (await sessionUser(getState()))?.isRunvikKiosk) {
      showKioskToast();
      throw new RequestFailure('cancelled');
    }
    const { answer, server } = await cancellable(async (api) => {
      const granted = await fetchSession(api);
      // While an earlier session is still ending, the user can cancel this sign-in.
      await untilSessionEnded();
      return granted;
    }, token);
    if (isNewSignIn) {
      // Cancels a sign-in with the stored token, which may still be running.
      cancelAll();
    }
    if (!(await dispatch(startSession(answer, server, kind)))) {
      throw new RequestFailure('cancelled');
    }
    return answer;
  };
