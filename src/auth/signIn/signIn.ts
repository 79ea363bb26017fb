import { openSession } from '@/auth/session/openSession';
import { endSession } from '@/auth/session/sessionEnd';
import { shareInFlight } from '@/auth/session/shareInFlight';
import { signInKindOf } from '@/auth/session/storedUser';
import { showAlert } from '@/common/alerts/alertUtil';
import type { Api } from '@/core/api/Api';
import { type FailureKind, failureOf, RequestFailure } from '@/core/api/answers/RequestFailure';
import { isTokenRefused } from '@/core/api/answers/serverErrors';
import { isVisitingDemo } from '@/core/api/authToken';
import { AUTH_DEMO_USER, AUTH_USER } from '@/core/api/endpoints';
import { EnvConfig } from '@/core/config/EnvConfig';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { cancelAll } from '@/core/session/cancellable';
import { userIdOf } from '@/core/session/session';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { type RegistrationType, RegistrationTypes } from '@/platform/signIn/RegistrationTypes';
import { RESET_LOGIN_ERRORS } from './loginSlice';
import { requestSession, requestSessionOf } from './requestSession';
import { trackLoginSuccessEvent } from './signInAnalytics';
import { signInFailed } from './signInFailed';
import { resetSignInForms } from './signInForms';

export interface Credentials {
  email?: string;
  password?: string;
}

interface TokenSignIn {
  userName?: string | null;
  isSocialSignIn?: boolean;
  /** Called when the answer arrives, which may take long. If it returns false, nobody is signed in. */
  isStillWanted?: () => boolean;
}

/**
 * Signs in with the stored token, on the server of the last sign-in. This may run behind other sign-in screens,
 * so it leaves their error messages alone.
 */
export const loginWithToken =
  ({ userName, isSocialSignIn, isStillWanted = () => true }: TokenSignIn = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api: { token } }) => {
    const fetchSession = async (api: Api) => {
      const granted = await requestSession(api, BASE_URL, { path: AUTH_USER, body: { userName } });
      if (!isStillWanted()) {
        throw new RequestFailure('cancelled');
      }
      return granted;
    };
    try {
      const kind = await dispatch(signInKindOf(token));
      const answer = await dispatch(openSession(fetchSession, { ...kind, token }));
      if (!isSocialSignIn) {
        trackLoginSuccessEvent(answer, 'Token');
      }
      return true;
    } catch (error) {
      // After a social sign-in the caller ends the session itself, whatever the error is.
      if (!isSocialSignIn && isTokenRefused(failureOf(error))) {
        // A user who started the app offline is already in the app, and has to return to the sign-in screens.
        const opensSignIn = getState().userData.userId !== null;
        const keepsStoredData = await isVisitingDemo(userIdOf(token ?? ''));
        await dispatch(endSession({ opensSignIn, keepsStoredData }));
      }
      return false;
    }
  };

const fetchDemoSession = (api: Api) =>
  requestSessionOf(EnvConfig.DEMO_ACCOUNT_EMAIL, api, { path: AUTH_DEMO_USER });

const showDemoError = () => showAlert('could not continue in demo mode at this time.', '');

/** Signs in with the demo account, with a password or, without either, with the stored token. */
export const loginAction = shareInFlight(
  (isDemo: boolean, credentials?: Credentials, isSocialSignIn?: boolean): AppThunk<Promise<boolean>> =>
    async (dispatch) => {
      const { email: userName, password } = credentials ?? {};
      if (!isDemo && !password) {
        return dispatch(loginWithToken({ userName, isSocialSignIn }));
      }
      const fetchOwnSession = (api: Api) =>
        requestSessionOf(userName, api, { path: AUTH_USER, body: { userName, password } });
      cancelAll();
      dispatch(RESET_LOGIN_ERRORS());
      try {
        const answer = await dispatch(openSession(isDemo ? fetchDemoSession : fetchOwnSession));
        trackLoginSuccessEvent(answer, 'Email');
        dispatch(resetSignInForms());
        return true;
      } catch (error) {
        if (isDemo && failureOf(error).kind !== 'cancelled') {
          showDemoError();
        }
        return dispatch(signInFailed(error));
      }
    },
);

/** Signs in with a password or, without one, with the stored token. */
export const loginNormalUser = (credentials?: Credentials, isSocialSignIn = false) =>
  loginAction(false, credentials, isSocialSignIn);

/** Opens the demo from the intro, after deleting an earlier user's data from the phone. */
export const loginDemoUser = shareInFlight(
  (): AppThunk<Promise<boolean>> => async (dispatch) => {
    await clearKeyValueStore();
    const isDemo = true;
    return dispatch(loginAction(isDemo));
  },
);

/** The service's name in analytics. */
const serviceOf = (registrationType: RegistrationType) =>
  Object.entries(RegistrationTypes).find(([, type]) => type === registrationType)?.[0] ?? '';

/**
 * Signs in with an external service's token. `userName` is the e-mail address, or null to send only the token.
 */
export const loginWithExternal = shareInFlight(
  (
    userName: string | null,
    externalToken: string,
    registrationType: RegistrationType,
  ): AppThunk<Promise<'signedIn' | FailureKind>> =>
    async (dispatch) => {
      const body = { userName, externalToken, registrationType };
      cancelAll();
      dispatch(RESET_LOGIN_ERRORS());
      try {
        const answer = await dispatch(
          openSession((api) => requestSessionOf(userName, api, { path: AUTH_USER, body }), {
            isSocialSignIn: true,
          }),
        );
        trackLoginSuccessEvent(answer, serviceOf(registrationType));
        dispatch(resetSignInForms());
        return 'signedIn';
      } catch (error) {
        dispatch(signInFailed(error));
        return failureOf(error).kind;
      }
    },
);
