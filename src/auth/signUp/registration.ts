import { goToLoggedInScreen } from '@/auth/session/enterApp';
import { startSession } from '@/auth/session/sessionStart';
import { shareRunning } from '@/auth/session/shareRunning';
import { askForSession } from '@/auth/signIn/askForSession';
import { serverWords } from '@/auth/signIn/serverErrors';
import { trackRegistrationSuccessEvent } from '@/auth/signIn/signInAnalytics';
import { resetSignInForms } from '@/auth/signIn/signInForms';
import { REGISTER_USER_WITHOUT_DETAILS, VALIDATE_EMAIL } from '@/core/api/endpoints';
import { failureOf } from '@/core/api/RequestFailure';
import { logError } from '@/core/log';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { findUserServer } from '@/core/serverAddress/serverRouting';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { translate } from '@/i18n/translate';
import { usesMetricSystem } from '@/platform/device/deviceLocale';
import type { RegisterParams } from './RegisterParams';
import { REGISTER_LOADING_CHANGE, REGISTER_USER_FAILED, REGISTER_USER_SUCCESS } from './registerSlice';

/** The forms empty themselves only once the app has left them. */
const LEAVING_MS = 1000;

const registrationRequest = ({
  email,
  firstName,
  lastName,
  country,
  externalToken,
  registrationType,
  password,
}: RegisterParams) => {
  const userFirstName = firstName || ' ';
  const userLastName = lastName || ' ';
  return {
    userFirstName,
    userLastName,
    displayName: `${userFirstName} ${userLastName}`,
    dob: 0,
    weight: 0,
    genderID: -1,
    positionID: -1,
    registrationType: externalToken ? registrationType : null,
    country: country?.countryCode ?? null,
    region: country?.region ?? null,
    email,
    // Neither screen lets anybody register who has not agreed.
    agreedTC: true,
    optedInMarketing: true,
    isInvitedBetaEmail: null,
    isHealthKitEnabled: false,
    isImperialWeight: !usesMetricSystem(),
    externalToken: externalToken ?? null,
    ...(externalToken ? null : { password, password_confirmation: password }),
  };
};

/** Makes an account and leads its owner into the app. */
export const registerUser = shareRunning(
  (params: RegisterParams, isSocial?: boolean): AppThunk<Promise<boolean>> =>
    async (dispatch, _getState, { api }) => {
      dispatch(REGISTER_LOADING_CHANGE(true));
      try {
        const { answer, server } = await askForSession(api, BASE_URL, {
          path: REGISTER_USER_WITHOUT_DETAILS,
          body: registrationRequest(params),
          options: { isAnonymous: true },
        });
        const ownServer = (await findUserServer(api, answer.email)) ?? server;
        await dispatch(startSession(answer, ownServer, { isSocialSignIn: isSocial, isNewAccount: true }));
        if (answer.dataOwnerUserID) {
          trackRegistrationSuccessEvent(answer, isSocial ? 'Social' : 'Email with Password', params.country);
        }
        dispatch(REGISTER_USER_SUCCESS());
        dispatch(REGISTER_LOADING_CHANGE(false));
        goToLoggedInScreen();
        sleep(LEAVING_MS).then(() => dispatch(resetSignInForms()));
        return true;
      } catch (error) {
        logError(error);
        dispatch(REGISTER_USER_FAILED());
        dispatch(REGISTER_LOADING_CHANGE(false));
        return false;
      }
    },
);

/** Null when an account can be made for the address, else what to say under its field. */
export const validateEmail =
  (email: string | null | undefined): AppThunk<Promise<string | null>> =>
  async (_dispatch, _getState, { api }) => {
    if (!email) {
      return null;
    }
    try {
      await api.post(VALIDATE_EMAIL, { email });
      return null;
    } catch (error) {
      return serverWords(failureOf(error))?.includes('Unique')
        ? translate('error.Email is already in use')
        : translate('error.Oops! Invalid email format Please try again');
    }
  };
