import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { Divider } from '@/auth/components/Divider';
import { EmailField } from '@/auth/components/EmailField';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SignInPage } from '@/auth/components/SignInPage';
import { routeToLoggedInScreenAfterLoginSuccess } from '@/auth/session/enterApp';
import { askSocialAccount } from '@/auth/signIn/askSocialAccount';
import { RESET_LOGIN_ERRORS } from '@/auth/signIn/loginSlice';
import { sendLoginLink } from '@/auth/signIn/magicLink';
import { SocialButton } from '@/auth/signIn/SocialButton';
import { MAGIC_SIGNIN_FORM } from '@/auth/signIn/signInForms';
import { signInWithSocialAccount } from '@/auth/signIn/signInWithSocialAccount';
import { MainButton } from '@/common/buttons/MainButton';
import type { FormValues } from '@/common/forms/Forms';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { SignInService } from '@/platform/signIn/RegistrationTypes';

const PRESSED = {
  Apple: AnalyticsEventNames.appleLoginPressed,
  Facebook: AnalyticsEventNames.facebookLoginPressed,
  Google: AnalyticsEventNames.googleLoginPressed,
} as const;

const openPasswordScreen = () => {
  Keyboard.dismiss();
  router.open('passwordScreen', { isRegister: false });
};

/** Where somebody with an account gets in. */
export const LoginScreen = () => {
  const dispatch = useAppDispatch();
  const { trackRunvikEvent } = useTrackedScreen(screens.LoginScreen);
  const hasLinkFailed = useAppSelector(({ login }) => login.sendMagicLinkError);
  const [isBusy, setIsBusy] = useState(false);
  const [connected, setConnected] = useState<SignInService | null>(null);
  const [socialError, setSocialError] = useState<string | null>(null);

  useEffect(() => {
    MixpanelInstance.track('Login Screen Entered');
    dispatch(RESET_LOGIN_ERRORS());
  }, []);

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
    const account = await askSocialAccount(service);
    if (!account) return;
    setSocialError(null);
    setConnected(service === 'Apple' ? null : service);
    setIsBusy(true);
    const outcome = await dispatch(signInWithSocialAccount(account));
    if (outcome === 'signedIn') {
      dispatch(routeToLoggedInScreenAfterLoginSuccess());
    } else {
      setConnected(null);
      setSocialError(
        outcome === 'unknown'
          ? translate('error.social-login-not-found')
          : translate('error.Social Login failed'),
      );
    }
    setIsBusy(false);
  };

  const form = useForm(MAGIC_SIGNIN_FORM, {
    initialValues: { email: '' },
    endsWithScreen: true,
    onSubmit: sendLink,
  });
  const { isValid, isTouched, isSubmitting } = useFormStatus(form);

  const linkError = hasLinkFailed ? translate('error.Something doesnt look right') : null;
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
      <ErrorLine>{socialError ?? linkError}</ErrorLine>
      <Divider>{translate('common.Or')}</Divider>
      <EmailField form={form} showLeftImage leftImageSrc="email_semi" onSubmitEditing={form.submit} />
      <ErrorLine>{linkError}</ErrorLine>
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

const styles = StyleSheet.create({ send: { marginVertical: scaleModerate(12) } });
