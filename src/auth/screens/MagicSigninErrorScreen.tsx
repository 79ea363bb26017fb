import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { EmailField } from '@/auth/components/EmailField';
import { PaperPlaneMessage } from '@/auth/components/PaperPlaneMessage';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SignInPage } from '@/auth/components/SignInPage';
import { useLinkFailure } from '@/auth/components/useLinkFailure';
import { enterApp } from '@/auth/session/enterApp';
import { getMagicLoginInfo, leaveMagicLink, sendLoginLink } from '@/auth/signIn/magicLink';
import { ERROR_EXPIRED_TOKEN } from '@/auth/signIn/serverErrors';
import { MAGIC_SIGNIN_FORM } from '@/auth/signIn/signInForms';
import { MAIN_BUTTON_HEIGHT, MainButton } from '@/common/buttons/MainButton';
import type { FormValues } from '@/common/forms/Forms';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import TermsLinksFooter from '@/common/legal/TermsLinksFooter';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useOnOpening } from '@/core/router/useOnOpening';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

export interface MagicLinkProps {
  /** From the mailed link. */
  ssoKey: string;
  /** The server that holds the account. */
  regionApiUrl?: string;
}

const messageOf = (reason: string | null) => {
  if (reason === null) {
    return { heading: '', text: '' };
  }
  return reason.includes(ERROR_EXPIRED_TOKEN)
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
  const store = useStore<RootState>();
  const linkFailure = useLinkFailure();
  const selectedCountry = useAppSelector(({ appCountries }) => appCountries.selectedCountry);
  const [isBusy, setIsBusy] = useState(true);
  /** Why the link was of no use; stays while a new one is asked for. */
  const [reason, setReason] = useState<string | null>(null);

  // The next mail's link opens this screen again while it is still there.
  useOnOpening(() => {
    let isLatest = true;
    const redeem = async () => {
      setIsBusy(true);
      if (await dispatch(getMagicLoginInfo(ssoKey, regionApiUrl, selectedCountry))) {
        dispatch(enterApp());
      } else if (isLatest) {
        const { error, errorMessage } = store.getState().login;
        setReason(error ? (errorMessage ?? '') : null);
      }
      if (isLatest) {
        setIsBusy(false);
      }
    };
    redeem();
    return () => {
      isLatest = false;
    };
  });

  const sendLink = async ({ email = '' }: FormValues<typeof MAGIC_SIGNIN_FORM>) => {
    trackRunvikEvent('Continue Button Pressed');
    Keyboard.dismiss();
    setIsBusy(true);
    await dispatch(sendLoginLink(email));
    setIsBusy(false);
  };

  const form = useForm(MAGIC_SIGNIN_FORM, { initialValues: { email: '' }, onSubmit: sendLink });
  const { isValid, isTouched, isSubmitting } = useFormStatus(form);

  return (
    <SignInPage
      scene="magicSigninErrorScreen"
      title={translate('common.Register')}
      onBack={() => dispatch(leaveMagicLink())}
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
      <PaperPlaneMessage {...messageOf(reason)} />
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
            {translate('common.Continue')}
          </MainButton>
        )}
      </View>
    </SignInPage>
  );
};

const styles = StyleSheet.create({
  /** Keeps the button's place while a wrong address hides it. */
  send: { minHeight: MAIN_BUTTON_HEIGHT, marginVertical: scaleModerate(12) },
});
