import { startSession } from '@/auth/session/sessionStart';
import { shareRunning } from '@/auth/session/shareRunning';
import type { CountryRecord } from '@/auth/signUp/appCountriesSlice';
import type { RegisterParams } from '@/auth/signUp/RegisterParams';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { SEND_MAGIC_SIGNIN_LINK, SSO_SIGNIN } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { logError } from '@/core/log';
import { router } from '@/core/router/router';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { findUserServer } from '@/core/serverAddress/serverRouting';
import { isTrustedServer } from '@/core/serverAddress/trustedServer';
import type { AppThunk } from '@/core/store/AppThunk';
import { askForSession } from './askForSession';
import { RESET_LOGIN_ERRORS, SEND_MAGIC_SIGNIN_FAILED } from './loginSlice';
import { postForAnswer } from './postForAnswer';
import { trackLoginSuccessEvent, trackRegistrationSuccessEvent } from './signInAnalytics';
import { signInFailed } from './signInFailed';
import { resetSignInForms } from './signInForms';

type NewUser = Pick<RegisterParams, 'firstName' | 'lastName' | 'country'>;

/** Has the server mail a link that signs in, and that makes the account if it may. */
export const sendLoginLink = shareRunning(
  (email: string, createAccountIfNotExist?: boolean, details?: NewUser): AppThunk<Promise<boolean>> =>
    async (dispatch, _getState, { api }) => {
      dispatch(RESET_LOGIN_ERRORS());
      try {
        await postForAnswer(api, SEND_MAGIC_SIGNIN_LINK, {
          // The server expects it encoded, inside the JSON text too.
          email: encodeURIComponent(email),
          country: details?.country?.countryCode ?? null,
          region: details?.country?.region ?? null,
          createAccountIfNotExist: createAccountIfNotExist === true,
          firstName: details?.firstName ?? null,
          lastName: details?.lastName ?? null,
        });
      } catch (error) {
        MixpanelInstance.track('Magic SignIn Email Failed To Send (exception) -', {
          message: failureOf(error).message,
        });
        dispatch(SEND_MAGIC_SIGNIN_FAILED());
        return false;
      }
      dispatch(resetSignInForms());
      MixpanelInstance.track('Magic SignIn Email Sent');
      router.open('registrationCheckEmailScreen');
      return true;
    },
);

/**
 * Signs in with the key of a mailed link. Anybody can send a link, so its server must be one of the maker's,
 * learns of no session, and nothing changes for who is signed in before it has agreed.
 */
export const getMagicLoginInfo = shareRunning(
  (ssoKey: string, regionApiUrl?: string, country?: CountryRecord | null): AppThunk<Promise<boolean>> =>
    async (dispatch, getState, { api }) => {
      dispatch(RESET_LOGIN_ERRORS());
      try {
        const region = regionApiUrl && isTrustedServer(regionApiUrl) ? regionApiUrl : BASE_URL;
        const { answer } = await askForSession(api, region, {
          path: SSO_SIGNIN({ ssoKey }),
          options: { isAnonymous: true },
        });
        const server = (await findUserServer(api, answer.email)) ?? region;
        await dispatch(startSession(answer, server, { isMagicSignIn: true }));
        if (answer.newRegistration) {
          trackRegistrationSuccessEvent(answer, 'Email with MagicLink', country);
        } else {
          trackLoginSuccessEvent(answer, 'Magic Sign In');
        }
        return true;
      } catch (error) {
        logError(error);
        const mayClearToken = getState().userData.userId === null;
        return dispatch(signInFailed(error, { mayClearToken }));
      }
    },
);
