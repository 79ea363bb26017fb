import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'react-redux';
import type { RootState } from '@/app/rootReducer';
import { Divider } from '@/auth/components/Divider';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SendLinkForm } from '@/auth/components/SendLinkForm';
import { SignInPage } from '@/auth/components/SignInPage';
import { enterApp } from '@/auth/session/enterApp';
import { specificErrorText } from '@/auth/signIn/signInErrorText';
import { requestSocialAccount } from '@/auth/social/requestSocialAccount';
import { SocialButton } from '@/auth/social/SocialButton';
import { signInMethods } from '@/auth/social/signInMethods';
import { signInWithSocialAccount } from '@/auth/social/signInWithSocialAccount';
import { MainButton } from '@/common/buttons/MainButton';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { useOnMount } from '@/common/useOnMount';
import { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { SignInService } from '@/platform/signIn/RegistrationTypes';

const PRESS_EVENTS = {
  Apple: AnalyticsEventNames.appleLoginPressed,
  Facebook: AnalyticsEventNames.facebookLoginPressed,
  Google: AnalyticsEventNames.googleLoginPressed,
} as const;

const errorTexts = {
  unknown: (reason: string) => specificErrorText(reason) ?? translate('error.social-login-not-found'),
  failed: () => translate('error.Social Login failed'),
  cancelled: () => null,
};

const openPasswordScreen = () => {
  Keyboard.dismiss();
  router.open('passwordScreen', { isRegister: false });
};

/** The sign-in screen for people who have an account. */
export const LoginScreen = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { trackRunvikEvent } = useTrackedScreen(screens.LoginScreen);
  const [isBusy, setIsBusy] = useState(false);
  /** The service with whose account the user is signing in, and which hides the others. With Apple, it stays null. */
  const [connected, setConnected] = useState<SignInService | null>(null);
  const [socialError, setSocialError] = useState<string | null>(null);

  useOnMount(() => {
    MixpanelInstance.track('Login Screen Entered');
  });

  const trackLink = () =>
    trackRunvikEvent(
      'Continue Button Pressed',
      undefined,
      new AnalyticsEvent(AnalyticsEventNames.magicSigninContinuePressed),
    );

  const signInWith = async (service: SignInService) => {
    trackRunvikEvent(`${service} Button Pressed`, undefined, new AnalyticsEvent(PRESS_EVENTS[service]));
    const account = await requestSocialAccount(
      service,
      translate('loginScreen.Failed to authorize apple sign in'),
    );
    if (!account) return;
    setSocialError(null);
    setConnected(service === 'Apple' ? null : service);
    setIsBusy(true);
    const outcome = await dispatch(signInWithSocialAccount(account));
    if (outcome === 'signedIn') {
      dispatch(enterApp());
    } else {
      setConnected(null);
      setSocialError(errorTexts[outcome](store.getState().login.errorMessage ?? ''));
    }
    setIsBusy(false);
  };

  const services: readonly SignInService[] = connected ? [connected] : ['Apple', 'Facebook', 'Google'];
  return (
    <SignInPage
      scene="loginScreen"
      title={translate('introScreen.Sign In')}
      isBusy={isBusy}
      footer={
        <MainButton secondary onPress={openPasswordScreen}>
          {translate('loginScreen.Sign in with password')}
        </MainButton>
      }
    >
      {services.map((service) => (
        <SocialButton
          key={service}
          service={service}
          isConnected={service === connected}
          onPress={signInWith}
        />
      ))}
      {services.some((service) => signInMethods[service]) && (
        <>
          <ErrorLine>{socialError}</ErrorLine>
          <Divider>{translate('common.Or')}</Divider>
        </>
      )}
      <SendLinkForm onSend={trackLink} onBusy={setIsBusy}>
        {translate('loginScreen.Send sign in link')}
      </SendLinkForm>
      <QuestionLink
        question={translate('common.Dont have an account?')}
        link={translate('loginScreen.Sign up here')}
        onPress={() => router.open('registrationInitialScreen')}
      />
    </SignInPage>
  );
};
