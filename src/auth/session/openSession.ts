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
  /** The stored token, to resume its session. A new sign-in has none. */
  token?: string | null;
}

/** Asks the server for a session and starts it. When that fails or is cancelled, nothing has changed. */
export const openSession =
  (
    request: (api: Api) => Promise<GrantedSession>,
    { token, ...kind }: OpenSessionOptions = {},
  ): AppThunk<Promise<LoginResponse>> =>
  async (dispatch, getState) => {
    // In a kiosk nobody else can sign in. Only its code ends the session.
    if (token === undefined && (await sessionUser(getState()))?.isRunvikKiosk) {
      showKioskToast();
      throw new RequestFailure('ended');
    }
    const { answer, server } = await cancellable(async (api) => {
      const granted = await request(api);
      // While an earlier session is still ending, the user can cancel this sign-in.
      await untilSessionEnded();
      return granted;
    }, token);
    if (token === undefined) {
      // Cancels a sign-in with the stored token, which may still be running.
      cancelAll();
    }
    if (!(await dispatch(startSession(answer, server, kind)))) {
      throw new RequestFailure('ended');
    }
    return answer;
  };
