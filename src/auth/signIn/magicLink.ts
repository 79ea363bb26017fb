import type { RootState } from '@/app/rootReducer';
import { enterApp } from '@/auth/session/enterApp';
import { openSession } from '@/auth/session/openSession';
import { shareInFlight } from '@/auth/session/shareInFlight';
import { sessionUser } from '@/auth/session/storedUser';
import type { CountryRecord } from '@/auth/signUp/CountryRecord';
import type { RegisterParams } from '@/auth/signUp/RegisterParams';
import { askToConfirm } from '@/common/alerts/alertUtil';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import type { Api } from '@/core/api/Api';
import { failureOf, RequestFailure } from '@/core/api/answers/RequestFailure';
import { ERROR_NO_CONNECTION, reasonOf } from '@/core/api/answers/serverErrors';
import { getPreDemoAuth, getSessionToken } from '@/core/api/authToken';
import { SEND_MAGIC_SIGNIN_LINK, SSO_SIGNIN } from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import { isLinkUsed, markLinkUsed, markStartLinkAnswered } from '@/core/router/usedLinks';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { findUserServer } from '@/core/serverAddress/serverRouting';
import { trustedServer } from '@/core/serverAddress/trustedServer';
import { cancellable } from '@/core/session/cancellable';
import { userIdOf } from '@/core/session/session';
import { type AppThunk, withoutSession } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import type { LoginResponse } from './LoginResponse';
import { LOGIN_USER_FAILED, RESET_LOGIN_ERRORS, SEND_MAGIC_SIGNIN_FAILED } from './loginSlice';
import { type GrantedSession, requestSession } from './requestSession';
import { trackLoginSuccessEvent, trackRegistrationSuccessEvent } from './signInAnalytics';
import { signInFailed } from './signInFailed';
import { resetSignInForms } from './signInForms';

type NewUser = Pick<RegisterParams, 'firstName' | 'lastName' | 'country'>;

/** Asks the server to mail a sign-in link, which may also create the account. */
export const sendLoginLink = shareInFlight(
  (email: string, createAccountIfNotExist?: boolean, details?: NewUser): AppThunk<Promise<boolean>> =>
    async (dispatch) => {
      dispatch(RESET_LOGIN_ERRORS());
      const request = {
        // The server expects the address to be URL-encoded, even in JSON.
        email: encodeURIComponent(email),
        country: details?.country?.countryCode ?? null,
        region: details?.country?.region ?? null,
        createAccountIfNotExist: createAccountIfNotExist === true,
        firstName: details?.firstName ?? null,
        lastName: details?.lastName ?? null,
      };
      try {
        await cancellable((api) => api.post(SEND_MAGIC_SIGNIN_LINK, request, { expectsData: true }));
      } catch (error) {
        const failure = failureOf(error);
        MixpanelInstance.track('Magic SignIn Email Failed To Send (exception) -', {
          message: failure.message,
        });
        if (failure.kind !== 'cancelled') {
          dispatch(SEND_MAGIC_SIGNIN_FAILED(reasonOf(failure)));
        }
        return false;
      }
      MixpanelInstance.track('Magic SignIn Email Sent');
      router.open('registrationCheckEmailScreen');
      return true;
    },
);

/** The id of the phone's signed-in user. In the demo, this is the user who opened it. */
const ownUserId = async (state: RootState) => {
  const user = await sessionUser(state);
  const token = user?.isDemo ? (await getPreDemoAuth())?.sessionToken : await getSessionToken();
  return token ? userIdOf(token) : null;
};

/**
 * Asks the user before a link signs in to another account, since a stranger's account would then receive the user's
 * next sessions.
 */
const confirmAccountSwitch =
  ({ sessionToken, email }: LoginResponse): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const own = await ownUserId(getState());
    return (
      own === null ||
      own === userIdOf(sessionToken) ||
      askToConfirm(
        translate('magicSigninErrorScreen.Switch accounts?'),
        translate(
          'magicSigninErrorScreen.This link signs in {{0}} The account on this phone will be signed out',
          [email],
        ),
      )
    );
  };

/** Closes the screen of a mailed link, and returns to the screen before it. */
export const leaveMagicLink = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().userData.userId !== null) {
    if (!router.pop()) {
      dispatch(enterApp());
    }
    return;
  }
  if (!router.popTo('introScreen')) {
    // The landing screen signs the user in with the stored token.
    const hasToken = (await getSessionToken()) !== null;
    router.reset(hasToken ? 'landingScreen' : 'introScreen');
  }
};

/** Exchanges the link's key for a session. */
const requestLinkSession =
  (api: Api, ssoKey: string, regionApiUrl?: string): AppThunk<Promise<GrantedSession>> =>
  async (dispatch, getState) => {
    // While somebody is signed in, a link that was already used on this phone only opens the app, without
    // an error. After a sign-out the server refuses the link, and the screen offers a new one.
    const isSignedIn = (await ownUserId(getState())) !== null;
    if (isSignedIn && (await isLinkUsed(ssoKey))) {
      await markStartLinkAnswered(ssoKey);
      throw new RequestFailure('cancelled');
    }
    const linkServer = trustedServer(regionApiUrl) ?? BASE_URL;
    const { answer } = await requestSession(api, linkServer, { path: SSO_SIGNIN({ ssoKey }) });
    await markStartLinkAnswered(ssoKey);
    const server = (await findUserServer(api, answer.email)) ?? linkServer;
    if (!(await dispatch(confirmAccountSwitch(answer)))) {
      throw new RequestFailure('cancelled');
    }
    await markLinkUsed(ssoKey);
    return { answer, server };
  };

const signInWithLink = shareInFlight(
  (ssoKey: string, regionApiUrl?: string, country?: CountryRecord | null): AppThunk<Promise<boolean>> =>
    async (dispatch) => {
      dispatch(RESET_LOGIN_ERRORS());
      const fetchSession = (api: Api) => dispatch(requestLinkSession(api, ssoKey, regionApiUrl));
      try {
        const answer = await dispatch(openSession(fetchSession, { isMagicSignIn: true }));
        dispatch(resetSignInForms());
        if (answer.newRegistration) {
          trackRegistrationSuccessEvent(answer, 'Email with MagicLink', country);
        } else {
          trackLoginSuccessEvent(answer, 'Magic Sign In');
        }
        return true;
      } catch (error) {
        const { kind, response } = failureOf(error);
        if (kind === 'cancelled') {
          if (router.currentScene() === 'magicSigninErrorScreen') {
            await dispatch(leaveMagicLink());
          }
          return false;
        }
        // For a link that was already used, the server may send an empty answer with the status of a success.
        // This counts as `unreachable` too, but another try is of no use.
        const isAnswered = response !== undefined && response.status < 300;
        if (kind === 'unreachable' && !isAnswered) {
          // The server has not answered, so the link is still valid.
          dispatch(LOGIN_USER_FAILED(ERROR_NO_CONNECTION));
          return false;
        }
        await markStartLinkAnswered(ssoKey);
        return dispatch(signInFailed(error));
      }
    },
);

/**
 * Signs in with the key of a mailed link, without the current user's token. Their session goes on until the server
 * has answered. If it ends earlier, the sign-in continues.
 */
export const getMagicLoginInfo = (...link: Parameters<typeof signInWithLink>) =>
  withoutSession(signInWithLink(...link));
