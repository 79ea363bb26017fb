import { useState } from 'react';
import { Keyboard } from 'react-native';
import { EmailField } from '@/auth/components/EmailField';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { PasswordField } from '@/auth/components/PasswordField';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SignInPage } from '@/auth/components/SignInPage';
import { useClearErrors } from '@/auth/components/useClearErrors';
import { openPasswordReset } from '@/auth/passwordReset/pendingReset';
import { enterApp } from '@/auth/session/enterApp';
import { RESET_LOGIN_ERRORS } from '@/auth/signIn/loginSlice';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { signInErrorText } from '@/auth/signIn/signInErrorText';
import { REGISTER_FORM } from '@/auth/signIn/signInForms';
import { RESET_REGISTER_ERRORS } from '@/auth/signUp/registerSlice';
import { registerUser } from '@/auth/signUp/registration';
import { Field } from '@/common/forms/Field';
import type { FormValues } from '@/common/forms/Forms';
import { change } from '@/common/forms/formActions';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm } from '@/common/forms/useForm';
import { password, required } from '@/common/forms/validators';
import TermsLinksFooter from '@/common/legal/TermsLinksFooter';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { useOfflineMode } from '@/core/connectivity/useOfflineMode';
import { router } from '@/core/router/router';
import { useOnOpening } from '@/core/router/useOnOpening';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

type Credentials = FormValues<typeof REGISTER_FORM>;

const registerTexts = () => ({
  title: translate('loginScreen.Register with password'),
  terms: translate('passwordScreen.By creating an account you agree to Halvorn One'),
  submit: translate('common.Register'),
  question: translate('common.Already have an account?'),
  link: translate('introScreen.Sign in Here'),
});

const signInTexts = () => ({
  title: translate('loginScreen.Sign in with password'),
  terms: translate('passwordScreen.By continuing you agree to Halvorn One'),
  submit: translate('introScreen.Sign In'),
  question: translate('common.Dont have an account?'),
  link: translate('loginScreen.Sign up here'),
});

/** Signs in with a password, or creates an account with one. */
export const PasswordScreen = ({ isRegister }: { isRegister: boolean }) => {
  const dispatch = useAppDispatch();
  const isOffline = useOfflineMode();
  const login = useAppSelector((state) => state.login);
  const registration = useAppSelector((state) => state.register);
  const [isBusy, setIsBusy] = useState(false);

  useClearErrors(REGISTER_FORM);
  useOnOpening(() => {
    MixpanelInstance.track('Password Screen Entered');
    // A password that was typed to sign in must not become that of a new account, so it is cleared.
    return () => dispatch(change(REGISTER_FORM, 'password', undefined));
  });

  const signIn = async ({ email, password: typed }: Credentials) => {
    if (await dispatch(loginNormalUser({ email, password: typed }))) {
      dispatch(enterApp());
    }
  };

  const register = ({ email, password: typed }: Credentials) => {
    const { firstName, lastName, country } = registration.registerParams ?? {};
    return dispatch(registerUser({ email: email ?? null, firstName, lastName, country, password: typed }));
  };

  const submit = async (credentials: Credentials) => {
    Keyboard.dismiss();
    dispatch(RESET_LOGIN_ERRORS());
    dispatch(RESET_REGISTER_ERRORS());
    setIsBusy(true);
    await (isRegister ? register(credentials) : signIn(credentials));
    setIsBusy(false);
  };

  const form = useForm(REGISTER_FORM, { onSubmit: submit });

  const hasFailed = login.error || registration.error;
  const texts = isRegister ? registerTexts() : signInTexts();
  return (
    <SignInPage
      scene="passwordScreen"
      title={texts.title}
      backLabel="passwordBackButton"
      isBusy={isBusy}
      footer={
        <>
          <TermsLinksFooter message={texts.terms} />
          <SubmitButton form={form} buttonTestID="submitSignInOrRegister">
            {texts.submit}
          </SubmitButton>
        </>
      }
    >
      <EmailField
        form={form}
        showLeftImage
        leftImageSrc="email_semi"
        placeholder={translate('passwordScreen.Enter your email')}
        boxInputTestID="teamSignInEmailBox"
        onSubmitEditing={() => form.focusField('password')}
      />
      <Field form={form} name="password" validate={[required, password]}>
        {(field) => (
          <PasswordField
            {...field}
            placeholder={translate('passwordScreen.Enter your password')}
            returnKeyType="go"
            autoComplete={isRegister ? 'new-password' : 'current-password'}
            boxInputTestID="teamSignInPasswordBox"
            onSubmitEditing={form.submit}
          />
        )}
      </Field>
      {!isRegister && (
        <QuestionLink
          question={translate('passwordScreen.Forgot your')}
          link={translate('passwordScreen.password?')}
          testID="forgotPassword"
          onPress={() => dispatch(openPasswordReset())}
        />
      )}
      {isOffline ? (
        <ErrorLine>{translate("error.Looks like you've no Internet connection")}</ErrorLine>
      ) : (
        <ErrorLine testID="passwordScreenErrorText">
          {hasFailed && signInErrorText(login.errorMessage ?? registration.errorMessage)}
        </ErrorLine>
      )}
      <QuestionLink
        question={texts.question}
        link={texts.link}
        onPress={() => router.open(isRegister ? 'loginScreen' : 'registrationInitialScreen')}
      />
    </SignInPage>
  );
};
