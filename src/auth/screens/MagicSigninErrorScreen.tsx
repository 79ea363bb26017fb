import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { EmailField } from '@/auth/components/EmailField';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { PaperPlaneMessage } from '@/auth/components/PaperPlaneMessage';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SignInPage } from '@/auth/components/SignInPage';
import { routeToLoggedInScreenAfterLoginSuccess } from '@/auth/session/enterApp';
import type { LoginState } from '@/auth/signIn/loginSlice';
import { getMagicLoginInfo, sendLoginLink } from '@/auth/signIn/magicLink';
import { ERROR_EXPIRED_TOKEN } from '@/auth/signIn/serverErrors';
import { MAGIC_SIGNIN_FORM } from '@/auth/signIn/signInForms';
import { MainButton } from '@/common/buttons/MainButton';
import type { FormValues } from '@/common/forms/Forms';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import TermsLinksFooter from '@/common/legal/TermsLinksFooter';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useOpening } from '@/core/router/useOpening';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

export interface MagicLinkProps {
  /** From the mailed link. */
  ssoKey: string;
  /** The server that holds the account. */
  regionApiUrl?: string;
}

const messageOf = ({ error, errorMessage }: LoginState) => {
  if (!error) {
    return { heading: '', text: '' };
  }
  return errorMessage?.includes(ERROR_EXPIRED_TOKEN)
    ? {
        heading: translate('common.Expired'),
        text: translate(
          'magicSigninErrorScreen.Your quick sign-in link has expired Please request a new link below or go back to choose a different method',
        ),
      }
    : {
        heading: translate('magicSigninErrorScreen.Oops, sign-in failed'),
        text: translate(
          'magicSigninErrorScreen.Looks like your quick sign-in link failed, please enter your email address and make sure you tap the activation link',
        ),
      };
};

/** Signs in with a mailed link, and offers a new one where that fails. */
export const MagicSigninErrorScreen = ({ ssoKey, regionApiUrl }: MagicLinkProps) => {
  const dispatch = useAppDispatch();
  const { trackRunvikEvent } = useTrackedScreen(screens.MagicSigninErrorScreen);
  const login = useAppSelector((state) => state.login);
  const isSignedIn = useAppSelector(({ userData }) => userData.userId !== null);
  const selectedCountry = useAppSelector(({ appCountries }) => appCountries.selectedCountry);
  const [isBusy, setIsBusy] = useState(true);
  const opening = useOpening();

  // The next mail's link opens this screen again while it is still there.
  useEffect(() => {
    let isLatest = true;
    const redeem = async () => {
      setIsBusy(true);
      if (await dispatch(getMagicLoginInfo(ssoKey, regionApiUrl, selectedCountry))) {
        dispatch(routeToLoggedInScreenAfterLoginSuccess());
      }
      if (isLatest) {
        setIsBusy(false);
      }
    };
    redeem();
    return () => {
      isLatest = false;
    };
  }, [opening]);

  const sendLink = async ({ email = '' }: FormValues<typeof MAGIC_SIGNIN_FORM>) => {
    trackRunvikEvent('Continue Button Pressed');
    Keyboard.dismiss();
    setIsBusy(true);
    await dispatch(sendLoginLink(email));
    setIsBusy(false);
  };

  /** Who is signed in goes on where the link called him away. */
  const goBack = () => {
    if (isSignedIn) {
      router.pop();
    } else if (!router.popTo('introScreen')) {
      router.reset('introScreen');
    }
  };

  const form = useForm(MAGIC_SIGNIN_FORM, {
    initialValues: { email: '' },
    endsWithScreen: true,
    onSubmit: sendLink,
  });
  const { isValid, isTouched, isSubmitting } = useFormStatus(form);

  return (
    <SignInPage
      scene="magicSigninErrorScreen"
      title={translate('common.Register')}
      onBack={goBack}
      isBusy={isBusy}
      footer={
        <>
          <QuestionLink
            question={translate('magicSigninErrorScreen.No email?')}
            link={translate('magicSigninErrorScreen.Create password manually')}
            onPress={() => router.open('passwordScreen', { isRegister: true })}
          />
          <TermsLinksFooter message={translate('magicSigninErrorScreen.By creating an account you agree')} />
        </>
      }
    >
      <PaperPlaneMessage {...messageOf(login)} />
      <EmailField form={form} showLeftImage leftImageSrc="email_semi" onSubmitEditing={form.submit} />
      <ErrorLine>{login.sendMagicLinkError && translate('error.Something doesnt look right')}</ErrorLine>
      <View style={styles.send}>
        {(isValid || !isTouched) && (
          <MainButton primary disabled={!isValid || isSubmitting} onPress={form.submit}>
            {translate('common.Continue')}
          </MainButton>
        )}
      </View>
    </SignInPage>
  );
};

const styles = StyleSheet.create({ send: { marginVertical: scaleModerate(12) } });
