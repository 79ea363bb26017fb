import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { PasswordField } from '@/auth/components/PasswordField';
import { SignInPage } from '@/auth/components/SignInPage';
import { submitResetPassword } from '@/auth/passwordReset/passwordReset';
import { failureText, signInErrorText } from '@/auth/signIn/signInErrorText';
import BodyText from '@/common/components/BodyText';
import BoxInputField from '@/common/fields/BoxInputField';
import { Field } from '@/common/forms/Field';
import type { FormValues } from '@/common/forms/Forms';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { matchingPasswords, password, required, verificationCode } from '@/common/forms/validators';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import appTypography from '@/common/styles/appTypography';
import { screens } from '@/core/analytics/screens';
import type { RequestFailure } from '@/core/api/answers/RequestFailure';
import { serverMessage } from '@/core/api/answers/serverErrors';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

const textOfRefusal = (failure: RequestFailure) =>
  signInErrorText(serverMessage(failure), translate('error.Invalid verification code'));

/** Asks for the mailed code and a new password. */
export const ForgotPasswordScreen = () => {
  const dispatch = useAppDispatch();
  const { trackRunvikEvent } = useTrackedScreen(screens.ForgotPasswordScreen);
  const [failure, setFailure] = useState<RequestFailure | null>(null);

  const submit = async (values: FormValues<'forgotPassword'>) => {
    trackRunvikEvent('Continue button pressed');
    Keyboard.dismiss();
    const outcome = await dispatch(submitResetPassword(values));
    setFailure(outcome === true ? null : outcome);
    if (outcome === true) {
      router.replace('changePasswordConfirmation', { fromReset: true });
    }
  };

  const form = useForm('forgotPassword', {
    initialValues: { code: '', password: '', passwordConfirm: '' },
    destroyOnUnmount: true,
    onSubmit: submit,
  });
  const { isSubmitting } = useFormStatus(form);
  /** The text of a refusal. It shows at the code's field, since a wrong code is the usual reason. */
  const codeError = failure?.kind === 'refused' ? textOfRefusal(failure) : undefined;

  return (
    <SignInPage
      scene="forgotPasswordScreen"
      title={translate('forgotPasswordScreen.Reset password')}
      isBusy={isSubmitting}
      footer={
        <SubmitButton form={form} buttonTestID="setNewPassword">
          {translate('common.Continue')}
        </SubmitButton>
      }
    >
      <BodyText style={styles.heading} isHeading>
        {translate('forgotPasswordScreen.Check your email')}
      </BodyText>
      <BodyText style={styles.text}>
        {translate(
          'forgotPasswordScreen.We have sent you an email with a verification code Please enter it below to reset your password',
        )}
      </BodyText>
      <Field form={form} name="code" validate={[required, verificationCode]} onEdit={() => setFailure(null)}>
        {({ input, meta }) => (
          <BoxInputField
            input={input}
            meta={{ ...meta, valid: meta.valid && !codeError, error: meta.error ?? codeError }}
            showLeftImage
            leftImageSrc="email_semi"
            showCheck
            placeholder={translate('forgotPasswordScreen.Verification Code')}
            keyboardType="numeric"
            autoComplete="one-time-code"
            returnKeyType="done"
            submitBehavior="submit"
            containerStyle={styles.code}
            boxInputTestID="verificationCode"
            onSubmitEditing={() => form.focusField('password')}
          />
        )}
      </Field>
      <Field form={form} name="password" validate={[required, password]}>
        {(field) => (
          <PasswordField
            {...field}
            placeholder={translate('common.New password')}
            autoComplete="new-password"
            returnKeyType="go"
            submitBehavior="submit"
            boxInputTestID="newPassword"
            onSubmitEditing={() => form.focusField('passwordConfirm')}
          />
        )}
      </Field>
      <Field form={form} name="passwordConfirm" validate={[required, matchingPasswords, password]}>
        {(field) => (
          <PasswordField
            {...field}
            placeholder={translate('forgotPasswordScreen.Confirm password')}
            autoComplete="new-password"
            returnKeyType="done"
            boxInputTestID="confirmPassword"
            onSubmitEditing={form.submit}
          />
        )}
      </Field>
      <ErrorLine>{failure && !codeError && failureText(failure)}</ErrorLine>
    </SignInPage>
  );
};

const styles = StyleSheet.create({
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, marginTop: scaleModerate(12) },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    marginVertical: scaleModerate(12),
    opacity: 0.8,
  },
  code: { marginTop: scaleModerate(8) },
});
