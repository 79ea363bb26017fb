import { type ComponentProps, useState } from 'react';
import { ErrorLine } from '@/auth/components/ErrorLine';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { Field } from '@/common/forms/Field';
import { matchingPasswords, password, required } from '@/common/forms/validators';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { submitChangePassword, submitCreatePassword } from '@/settings/account/accountCalls';
import { useAccountForm } from '@/settings/account/useAccountForm';
import { FormBody } from '@/settings/components/FormBody';

const oldRules = [required];
const newRules = [required, password];
const repeatedRules = [required, password, matchingPasswords];

const PasswordField = ({ placeholder = '', ...field }: ComponentProps<typeof LabelledInputField>) => (
  <LabelledInputField
    {...field}
    label={placeholder.toUpperCase()}
    labelRenderWhenValid
    placeholder={placeholder}
    secureTextEntry
    autoCapitalize="none"
    autoCorrect={false}
  />
);

/** After a sign-in by a mailed link, the user sets a password without entering an old one. */
export const ChangePasswordScreen = () => {
  const isMagicSignIn = useAppSelector(({ userData }) => userData.isMagicSignIn);
  // Decided when the screen opens: creating a password changes `isMagicSignIn`, and the field must not appear then.
  const [hasOldPassword] = useState(!isMagicSignIn);
  const { form, failure } = useAccountForm('changePassword', {
    screen: 'ChangePasswordScreen',
    submit: hasOldPassword ? submitChangePassword : submitCreatePassword,
    confirmation: 'changePasswordConfirmation',
    title: translate('common.Change Password'),
    success: translate('changePasswordConfirmationScreen.Password has been changed successfully'),
  });
  return (
    <TitledScreen
      scene="changePassword"
      title={translate('common.Change Password')}
      testID="changePasswordScreen"
    >
      <FormBody
        form={form}
        buttonText={translate('common.Continue')}
        buttonTestID="changePasswordContinueButton"
      >
        {hasOldPassword && (
          <Field form={form} name="currentPassword" validate={oldRules}>
            {(field) => (
              <PasswordField
                {...field}
                placeholder={translate('changePasswordScreen.Old password')}
                autoComplete="current-password"
                returnKeyType="next"
                submitBehavior="submit"
                testID="oldPasswordTextField"
                onSubmitEditing={() => form.focusField('password')}
              />
            )}
          </Field>
        )}
        <Field form={form} name="password" validate={newRules}>
          {(field) => (
            <PasswordField
              {...field}
              placeholder={translate('common.New password')}
              autoComplete="new-password"
              returnKeyType="next"
              submitBehavior="submit"
              testID="newPasswordTextField"
              onSubmitEditing={() => form.focusField('passwordConfirm')}
            />
          )}
        </Field>
        <Field form={form} name="passwordConfirm" validate={repeatedRules}>
          {(field) => (
            <PasswordField
              {...field}
              placeholder={translate('changePasswordScreen.Confirm new password')}
              autoComplete="new-password"
              returnKeyType="done"
              testID="confirmNewPasswordTextField"
              onSubmitEditing={form.submit}
            />
          )}
        </Field>
        <ErrorLine>{failure}</ErrorLine>
      </FormBody>
    </TitledScreen>
  );
};
