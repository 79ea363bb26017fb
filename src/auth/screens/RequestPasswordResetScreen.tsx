import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { EmailField } from '@/auth/components/EmailField';
import { SignInPage } from '@/auth/components/SignInPage';
import { requestResetPassword } from '@/auth/passwordReset/passwordReset';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** Asks the server to mail a code for setting a new password. */
export const RequestPasswordResetScreen = () => {
  const dispatch = useAppDispatch();

  const requestCode = async ({ email = '' }: { email?: string }) => {
    if (!ensureOnline()) return;
    if (await dispatch(requestResetPassword(email))) {
      router.open('forgotPasswordScreen');
    }
  };

  const form = useForm('requestPasswordReset', {
    initialValues: { email: '' },
    onSubmit: requestCode,
  });
  const { isSubmitting } = useFormStatus(form);

  return (
    <SignInPage
      scene="requestPasswordResetScreen"
      title={translate('forgotPasswordScreen.Request password reset')}
      isBusy={isSubmitting}
    >
      <View style={styles.form}>
        <EmailField
          form={form}
          showLeftImage
          leftImageSrc="email_semi"
          placeholder={translate('passwordScreen.Enter your email')}
          boxInputTestID="resetPasswordEmailBox"
          onSubmitEditing={form.submit}
        />
        <SubmitButton form={form} buttonTestID="resetPassword">
          {translate('forgotPasswordScreen.Reset password')}
        </SubmitButton>
      </View>
    </SignInPage>
  );
};

const styles = StyleSheet.create({
  form: { flexGrow: 1, justifyContent: 'center', gap: scaleModerate(12) },
});
