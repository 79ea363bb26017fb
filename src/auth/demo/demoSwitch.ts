import { logoutUser } from '@/auth/session/sessionEnd';
import { startSession } from '@/auth/session/sessionStart';
import { shareRunning } from '@/auth/session/shareRunning';
import { askForSession } from '@/auth/signIn/askForSession';
import { loginAction } from '@/auth/signIn/signIn';
import { trackLoginSuccessEvent } from '@/auth/signIn/signInAnalytics';
import { showAlert } from '@/common/alerts/alertUtil';
import { getPreDemoAuth, type PreDemoAuth, storePreDemoAuth } from '@/core/api/authToken';
import { TOKEN_HEADER } from '@/core/api/commonHeaders';
import { AUTH_USER } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { router } from '@/core/router/router';
import { ORIG_BASE_URL } from '@/core/serverAddress/baseUrl';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { loadPod } from '@/pod/pairing/pairing';

/** Shows a signed-in user the demo account and keeps his own for the way back. */
export const switchToDemo = shareRunning(
  (): AppThunk<Promise<boolean>> =>
    async (dispatch, _getState, { api: { token } }) => {
      if (!token || !(await storePreDemoAuth(token))) {
        showAlert(translate('homeScreen.Could not switch to Demo at this time'), '');
        return false;
      }
      const isInDemo = await dispatch(loginAction(true));
      if (isInDemo) {
        dispatch(loadPod());
      }
      return isInDemo;
    },
);

/** The demo goes on until the own account's server has answered. */
const returnToOwnAccount =
  ({ sessionToken, apiBaseUrl }: PreDemoAuth): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { answer, server } = await askForSession(api, apiBaseUrl ?? ORIG_BASE_URL, {
        path: AUTH_USER,
        body: {},
        options: { isAnonymous: true, headers: { [TOKEN_HEADER]: sessionToken } },
      });
      await dispatch(startSession(answer, server));
      trackLoginSuccessEvent(answer, 'Email');
      router.open('tracker');
      dispatch(loadPod());
      return true;
    } catch (error) {
      const { kind } = failureOf(error);
      if (kind === 'refused') {
        await dispatch(logoutUser());
      } else if (kind === 'unreachable') {
        showAlert(translate("error.Looks like you've no Internet connection"), '');
      }
      return false;
    }
  };

/**
 * Ends the demo: back to the own account, or to the sign-in for who has none here. Answers whether the own
 * account is in use again.
 */
export const leaveDemo = shareRunning(
  (): AppThunk<Promise<boolean>> => async (dispatch) => {
    const own = await getPreDemoAuth();
    if (own) {
      return dispatch(returnToOwnAccount(own));
    }
    await dispatch(logoutUser());
    return false;
  },
);
