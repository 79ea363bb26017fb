import { openSession } from '@/auth/session/openSession';
import { logoutUser } from '@/auth/session/sessionEnd';
import { shareInFlight } from '@/auth/session/shareInFlight';
import { signInKindOf } from '@/auth/session/storedUser';
import { requestSession } from '@/auth/signIn/requestSession';
import { loginAction } from '@/auth/signIn/signIn';
import { trackLoginSuccessEvent } from '@/auth/signIn/signInAnalytics';
import { failureText } from '@/auth/signIn/signInErrorText';
import { showAlert } from '@/common/alerts/alertUtil';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import { getPreDemoAuth, storePreDemoAuth } from '@/core/api/authToken';
import { TOKEN_HEADER } from '@/core/api/commonHeaders';
import { AUTH_USER } from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { loadPod } from '@/pod/pairing/pairing';

/** Switches a signed-in user to the demo account and remembers their own. */
export const switchToDemo = shareInFlight(
  (): AppThunk<Promise<boolean>> =>
    async (dispatch, _getState, { api: { token } }) => {
      if (!token || !(await storePreDemoAuth(token))) {
        showAlert(translate('homeScreen.Could not switch to Demo at this time'), '');
        return false;
      }
      const isDemo = true;
      const isInDemo = await dispatch(loginAction(isDemo));
      if (isInDemo) {
        dispatch(loadPod());
      }
      return isInDemo;
    },
);

type OwnAccount = NonNullable<Awaited<ReturnType<typeof getPreDemoAuth>>>;

/** The demo stays open until the server of the user's own account has answered. */
const returnToOwnAccount =
  ({ sessionToken, server }: OwnAccount): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const kind = await dispatch(signInKindOf(sessionToken));
    const request = { path: AUTH_USER, body: {}, headers: { [TOKEN_HEADER]: sessionToken } };
    try {
      const answer = await dispatch(openSession((api) => requestSession(api, server, request), kind));
      trackLoginSuccessEvent(answer, 'Email');
      router.open('tracker');
      dispatch(loadPod());
      return true;
    } catch (error) {
      const failure = failureOf(error);
      if (isTokenRefused(failure)) {
        await dispatch(logoutUser());
      } else if (failure.kind !== 'cancelled') {
        showAlert(failureText(failure), '');
      }
      return false;
    }
  };

/**
 * Leaves the demo for the user's own account, or for the sign-in screens if they have none. Resolves to true if the
 * user is back in their own account.
 */
export const leaveDemo = shareInFlight(
  (): AppThunk<Promise<boolean>> => async (dispatch) => {
    const own = await getPreDemoAuth();
    if (own) {
      return dispatch(returnToOwnAccount(own));
    }
    await dispatch(logoutUser());
    return false;
  },
);
