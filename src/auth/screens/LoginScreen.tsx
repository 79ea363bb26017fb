import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { Divider } from '@/auth/components/Divider';
import { EmailField } from '@/auth/components/EmailField';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SignInPage } from '@/auth/components/SignInPage';
import { useCleanStart } from '@/auth/components/useCleanStart';
import { useLinkFailure } from '@/auth/components/useLinkFailure';
import { enterApp } from '@/auth/session/enterApp';
import { sendLoginLink } from '@/auth/signIn/magicLink';
import { MAGIC_SIGNIN_FORM } from '@/auth/signIn/signInForms';
import { askSocialAccount } from '@/auth/social/askSocialAccount';
import { SocialButton } from '@/auth/social/SocialButton';
import { signInWithSocialAccount } from '@/auth/social/signInWithSocialAccount';
import { MAIN_BUTTON_HEIGHT, MainButton } from '@/common/buttons/MainButton';
import type { FormValues } from '@/common/forms/Forms';
import { useForm, useFormStatus } from '@/common/forms/useForm';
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

const PRESSED = {
  Apple: AnalyticsEventNames.appleLoginPressed,
  Facebook: AnalyticsEventNames.facebookLoginPressed,
  Google: AnalyticsEventNames.googleLoginPressed,
} as const;

const faultTexts = {
  unknown: () => translate('error.social-login-not-found'),
  failed: () => translate('error.Social Login failed'),
  cancelled: () => null,
};

const openPasswordScreen = () => {
  Keyboard.dismiss();
  router.open('passwordScreen', { isRegister: false });
};

/** Where somebody with an account gets in. */
export const LoginScreen = () => {
  const dispatch = useAppDispatch();
  const { trackRunvikEvent } = useTrackedScreen(screens.LoginScreen);
  const linkFailure = useLinkFailure();
  const [isBusy, setIsBusy] = useState(false);
  const [connected, setConnected] = useState<SignInService | null>(null);
  const [socialError, setSocialError] = useState<string | null>(null);

  useCleanStart(MAGIC_SIGNIN_FORM);
  useOnMount(() => {
    MixpanelInstance.track('Login Screen Entered');
  });

  const sendLink = async ({ email = '' }: FormValues<typeof MAGIC_SIGNIN_FORM>) => {
    trackRunvikEvent(
      'Continue Button Pressed',
      undefined,
      new AnalyticsEvent(AnalyticsEventNames.magicSigninContinuePressed),
    );
    Keyboard.dismiss();
    setIsBusy(true);
    await dispatch(sendLoginLink(email));
    setIsBusy(false);
  };

  const signInWith = async (service: SignInService) => {
    trackRunvikEvent(`${service} Button Pressed`, undefined, new AnalyticsEvent(PRESSED[service]));
    const account = await askSocialAccount(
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
      setSocialError(faultTexts[outcome]());
    }
    setIsBusy(false);
  };

  const form = useForm(MAGIC_SIGNIN_FORM, { initialValues: { email: '' }, onSubmit: sendLink });
  const { isValid, isTouched, isSubmitting } = useFormStatus(form);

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
      <ErrorLine>{socialError ?? linkFailure}</ErrorLine>
      <Divider>{translate('common.Or')}</Divider>
      <EmailField
        form={form}
        showLeftImage
        leftImageSrc="email_semi"
        failure={linkFailure}
        onSubmitEditing={form.submit}
      />
      <View style={styles.send}>
        {(isValid || !isTouched) && (
          <MainButton primary disabled={!isValid || isSubmitting} onPress={form.submit}>
            {translate('loginScreen.Send sign in link')}
          </MainButton>
        )}
      </View>
      <QuestionLink
        question={translate('common.Dont have an account?')}
        link={translate('loginScreen.Sign up here')}
        onPress={() => router.open('registrationInitialScreen')}
      />
    </SignInPage>
  );
};

const styles = StyleSheet.create({
  /** Keeps the button's place while a wrong address hides it. */
  send: { minHeight: MAIN_BUTTON_HEIGHT, marginVertical: scaleModerate(12) },
});
