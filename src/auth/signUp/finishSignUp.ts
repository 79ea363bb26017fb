import { sendLoginLink } from '@/auth/signIn/magicLink';
import { countryProperties } from '@/auth/signIn/signInAnalytics';
import Analytics from '@/core/analytics/Analytics';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { screens } from '@/core/analytics/screens';
import type { AppThunk } from '@/core/store/AppThunk';
import type { RegisterParams } from './RegisterParams';
import { SET_REGISTER_PARAMS } from './registerSlice';
import { registerUser } from './registration';

/** A user who signs up with an e-mail address, or with their account at an external service. */
export interface NewUser {
  params: RegisterParams;
  isSocial: boolean;
}

export const registrationTypeOf = ({ isSocial }: NewUser) => (isSocial ? 'Social' : 'Email');

const sendLink =
  (params: RegisterParams): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { email, firstName, lastName, country } = params;
    if (!email || !firstName || !lastName) {
      return false;
    }
    const createAccountIfNotExist = true;
    const isSent = await dispatch(sendLoginLink(email, createAccountIfNotExist, params));
    MixpanelInstance.track('Registration Screen: Registration MagicLink Sent with Country Selected:', {
      ...countryProperties(country),
      registrationType: 'Email',
    });
    return isSent;
  };

/**
 * The last step of a sign-up, after country and terms. Users of an external service get their account at
 * once. All others get a link by mail. Resolves to true if this succeeded.
 */
export const finishSignUp =
  (newUser: NewUser): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const country = getState().appCountries.selectedCountry ?? undefined;
    const params = { ...newUser.params, country };
    dispatch(SET_REGISTER_PARAMS(params));
    MixpanelInstance.track('Registration Screen: Continue with Country Selected:', {
      ...countryProperties(country),
      registrationType: registrationTypeOf(newUser),
    });
    Analytics.trackEvent(screens.RegistrationInitialScreen, 'Continue Registration Button');
    const { isSocial } = newUser;
    return dispatch(isSocial ? registerUser(params, isSocial) : sendLink(params));
  };
