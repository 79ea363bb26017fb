import { enterApp, goToLoggedInScreen } from '@/auth/session/enterApp';
import { openSession } from '@/auth/session/openSession';
import { shareInFlight } from '@/auth/session/shareInFlight';
import { RESET_LOGIN_ERRORS } from '@/auth/signIn/loginSlice';
import { type GrantedSession, requestSession } from '@/auth/signIn/requestSession';
import { sendPassword } from '@/auth/signIn/sendPassword';
import { trackRegistrationSuccessEvent } from '@/auth/signIn/signInAnalytics';
import { failureText } from '@/auth/signIn/signInErrorText';
import { resetSignInForms } from '@/auth/signIn/signInForms';
import { signInWithSocialAccount } from '@/auth/social/signInWithSocialAccount';
import type { Api } from '@/core/api/Api';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { ERROR_EMAIL_IN_USE, isEmailInUse, reasonOf } from '@/core/api/answers/serverErrors';
import { REGISTER_USER_WITHOUT_DETAILS, VALIDATE_EMAIL } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { findUserServer } from '@/core/serverAddress/serverRouting';
import { cancelAll, cancellable } from '@/core/session/cancellable';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { translate } from '@/i18n/translate';
import { usesMetricSystem } from '@/platform/device/deviceLocale';
import type { RegisterParams } from './RegisterParams';
import { REGISTER_LOADING_CHANGE, REGISTER_USER_FAILED, REGISTER_USER_SUCCESS } from './registerSlice';

/** The forms are cleared after this time, when they are no longer on the screen. */
const FORM_RESET_DELAY_MS = 1000;

/** The user enters the other details later, so their place is taken by the values for "not entered". */
const registrationRequest = ({
  email,
  firstName,
  lastName,
  country,
  externalToken,
  registrationType,
  password,
}: RegisterParams) => {
  // An account that is created with only an e-mail address and a password has no name yet.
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
    // The user has already agreed, by ticking the box or by continuing on a screen that mentions the terms.
    agreedTC: true,
    optedInMarketing: true,
    isInvitedBetaEmail: null,
    isHealthKitEnabled: false,
    isImperialWeight: !usesMetricSystem(),
    externalToken: externalToken ?? null,
    ...(externalToken ? null : { password, password_confirmation: password }),
  };
};

const createAccount = async (api: Api, params: RegisterParams): Promise<GrantedSession> => {
  const { answer, server } = await requestSession(api, BASE_URL, {
    path: REGISTER_USER_WITHOUT_DETAILS,
    body: registrationRequest(params),
  });
  return { answer, server: (await findUserServer(api, answer.email)) ?? server };
};

/**
 * The address is already in use, perhaps by an account that the user has forgotten. If they came from an external
 * service, its token then signs them in.
 */
const signInToExistingAccount =
  ({ email, externalToken: token, registrationType }: RegisterParams): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSignedIn =
      token !== undefined &&
      registrationType !== undefined &&
      (await dispatch(signInWithSocialAccount({ email, token, registrationType }))) === 'signedIn';
    if (isSignedIn) {
      dispatch(enterApp());
    } else {
      dispatch(RESET_LOGIN_ERRORS());
    }
    return isSignedIn;
  };

/** Creates an account and opens the app. */
export const registerUser = shareInFlight(
  (params: RegisterParams, isSocial?: boolean): AppThunk<Promise<boolean>> =>
    async (dispatch) => {
      const { email, password } = params;
      const signUp = (api: Api) =>
        email && password
          ? sendPassword(email, password, () => createAccount(api, params))
          : createAccount(api, params);
      cancelAll();
      dispatch(REGISTER_LOADING_CHANGE(true));
      try {
        const answer = await dispatch(openSession(signUp, { isSocialSignIn: isSocial, isNewAccount: true }));
        if (answer.dataOwnerUserID) {
          trackRegistrationSuccessEvent(answer, isSocial ? 'Social' : 'Email with Password', params.country);
        }
        dispatch(REGISTER_USER_SUCCESS());
        dispatch(REGISTER_LOADING_CHANGE(false));
        goToLoggedInScreen();
        sleep(FORM_RESET_DELAY_MS).then(() => dispatch(resetSignInForms()));
        return true;
      } catch (error) {
        logError(error);
        const failure = failureOf(error);
        const isInUse = isEmailInUse(failure);
        const isSignedIn = isInUse && (await dispatch(signInToExistingAccount(params)));
        if (!isSignedIn && failure.kind !== 'cancelled') {
          dispatch(REGISTER_USER_FAILED(isInUse ? ERROR_EMAIL_IN_USE : reasonOf(failure)));
        }
        dispatch(REGISTER_LOADING_CHANGE(false));
        return isSignedIn;
      }
    },
);

/** Resolves to null if the address can get a new account, otherwise to the error for its field. */
export const validateEmail = async (email: string | null | undefined) => {
  if (!email) {
    return null;
  }
  try {
    await cancellable((api) => api.post(VALIDATE_EMAIL, { email }));
    return null;
  } catch (error) {
    const failure = failureOf(error);
    if (isEmailInUse(failure)) {
      return translate('error.Email is already in use');
    }
    return failure.kind === 'refused'
      ? translate('error.Oops! Invalid email format Please try again')
      : failureText(failure);
  }
};
