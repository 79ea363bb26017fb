import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'react-redux';
import type { RootState } from '@/app/rootReducer';
import { REGISTER_FORM } from '@/auth/signIn/signInForms';
import type { NewUser } from '@/auth/signUp/finishSignUp';
import { submittedValues } from '@/common/forms/formValues';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { screens } from '@/core/analytics/screens';
import { translate } from '@/i18n/translate';
import type { SignInService } from '@/platform/signIn/RegistrationTypes';
import { requestSocialAccount } from './requestSocialAccount';
import { socialAccountError } from './socialAccountError';

/** Signs up with the account of an external service, once both names are typed. */
export const useSocialSignUp = (onBusy: (isBusy: boolean) => void, onAccount: (newUser: NewUser) => void) => {
  const store = useStore<RootState>();
  const { trackRunvikEvent } = useTrackedScreen(screens.RegistrationInitialScreen);
  const [connected, setConnected] = useState<SignInService | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [asksForNames, setAsksForNames] = useState(false);

  const typedNames = () => {
    const { firstName, lastName } = submittedValues(store.getState(), REGISTER_FORM);
    return { firstName, lastName };
  };

  const signUpWith = async (service: SignInService) => {
    const { firstName, lastName } = typedNames();
    const lacksName = !firstName || !lastName;
    setAsksForNames(lacksName);
    if (lacksName) return;
    // With Apple, these two steps have no analytics events.
    const track = service === 'Apple' ? () => {} : trackRunvikEvent;
    track(`Continue Registration ${service} Button`);
    const account = await requestSocialAccount(service, translate('error.Failed to authorize apple sign in'));
    if (!account) return;

    track('Social Sign In Button Pressed');
    Keyboard.dismiss();
    onBusy(true);
    const accountError = await socialAccountError(account);
    onBusy(false);
    setError(accountError);
    if (accountError) return;

    const { email, token, registrationType } = account;
    // Google's button keeps its tick, even if the user then tries another service. Apple's button has no tick.
    setConnected((earlier) => (earlier === 'Google' || service === 'Apple' ? earlier : service));
    onAccount({
      params: { email, externalToken: token, registrationType, ...typedNames() },
      isSocial: true,
    });
  };

  return { signUpWith, connected, error, asksForNames };
};
