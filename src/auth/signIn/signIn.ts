import { startSession } from '@/auth/session/sessionStart';
import { shareRunning } from '@/auth/session/shareRunning';
import { showAlert } from '@/common/alerts/alertUtil';
import type { Api } from '@/core/api/Api';
import { AUTH_DEMO_USER, AUTH_USER, VALIDATE_EXTERNAL_TOKEN } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { EnvConfig } from '@/core/config/EnvConfig';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { discoverApiEndpoint } from '@/core/serverAddress/serverRouting';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { type RegistrationType, RegistrationTypes } from '@/platform/signIn/RegistrationTypes';
import { askForSession, askForSessionOf } from './askForSession';
import { RESET_LOGIN_ERRORS } from './loginSlice';
import { trackLoginSuccessEvent } from './signInAnalytics';
import { signInFailed } from './signInFailed';
import { resetSignInForms } from './signInForms';

export interface Credentials {
  email?: string;
  password?: string;
}

/** By the token alone, at the server of the last sign-in. */
const askWithToken = async (api: Api, userName: string | undefined) => {
  await discoverApiEndpoint();
  return askForSession(api, BASE_URL, { path: AUTH_USER, body: { userName } });
};

const sayDemoFailed = () => showAlert('could not continue in demo mode at this time.', '');

/** Signs in with the demo account, with a password, or without one by the token that is in force. */
export const loginAction = shareRunning(
  (isDemo: boolean, credentials?: Credentials, isSocialSignIn?: boolean): AppThunk<Promise<boolean>> =>
    async (dispatch, getState, { api }) => {
      const usesToken = !isDemo && !credentials?.password;
      dispatch(RESET_LOGIN_ERRORS());
      try {
        const { answer, server } = await (isDemo
          ? askForSessionOf(EnvConfig.DEMO_ACCOUNT_EMAIL, api, { path: AUTH_DEMO_USER })
          : usesToken
            ? askWithToken(api, credentials?.email)
            : askForSessionOf(credentials?.email, api, {
                path: AUTH_USER,
                body: { userName: credentials?.email, password: credentials?.password },
              }));
        await dispatch(startSession(answer, server, { isSocialSignIn }));
        if (!isSocialSignIn) {
          trackLoginSuccessEvent(answer, isDemo || credentials ? 'Email' : 'Token');
        }
        dispatch(resetSignInForms());
        return true;
      } catch (error) {
        if (isDemo && failureOf(error).kind !== 'ended') {
          sayDemoFailed();
        }
        const mayClearToken = usesToken || getState().userData.userId === null;
        return dispatch(signInFailed(error, { mayClearToken }));
      }
    },
);

export const loginNormalUser = (credentials?: Credentials, isSocialSignIn = false) =>
  loginAction(false, credentials, isSocialSignIn);

/** The way into the demo for who has no account: nothing of an earlier user stays on the phone. */
export const loginDemoUser = shareRunning(
  (): AppThunk<Promise<boolean>> => async (dispatch) => {
    await clearKeyValueStore();
    return dispatch(loginAction(true));
  },
);

const serviceOf = (registrationType: RegistrationType) =>
  Object.entries(RegistrationTypes).find(([, type]) => type === registrationType)?.[0] ?? '';

/** Signs in with a token of an outside service; `userName` is null where the service withholds it. */
export const loginWithExternal = shareRunning(
  (
    userName: string | null,
    externalToken: string,
    registrationType: RegistrationType,
  ): AppThunk<Promise<boolean>> =>
    async (dispatch, _getState, { api }) => {
      dispatch(RESET_LOGIN_ERRORS());
      try {
        const { answer, server } = await askForSessionOf(userName, api, {
          path: AUTH_USER,
          body: { userName, externalToken, registrationType },
        });
        await dispatch(startSession(answer, server, { isSocialSignIn: true }));
        trackLoginSuccessEvent(answer, serviceOf(registrationType));
        dispatch(resetSignInForms());
        return true;
      } catch (error) {
        return dispatch(signInFailed(error, { mayClearToken: false }));
      }
    },
);

/** Whether the server takes an outside service's token for a new account. */
export const checkIfUserExistsByExternalToken =
  (token: string | undefined, registrationType: RegistrationType): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    if (!token) {
      return false;
    }
    return api.post(VALIDATE_EXTERNAL_TOKEN, { token, registrationType }).then(
      () => true,
      () => false,
    );
  };
