import { ErrorLine } from '@/auth/components/ErrorLine';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { Field } from '@/common/forms/Field';
import { emailFormat, required } from '@/common/forms/validators';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { translate } from '@/i18n/translate';
import { submitChangeEmail } from '@/settings/account/accountCalls';
import { useAccountForm } from '@/settings/account/useAccountForm';
import { FormBody } from '@/settings/components/FormBody';

const addressRules = [required, emailFormat];

export const ChangeEmailScreen = () => {
  const { form, failure } = useAccountForm('changeEmail', {
    screen: 'ChangeEmailScreen',
    submit: submitChangeEmail,
    confirmation: 'changeEmailConfirmation',
    title: translate('changeEmailScreen.Change Email'),
    success: translate('changeEmailConfirmationScreen.Email has been changed successfully'),
  });
  return (
    <TitledScreen
      scene="changeEmail"
      title={translate('changeEmailScreen.Change Email')}
      testID="changeEmailScreen"
    >
      <FormBody
        form={form}
        buttonText={translate('common.Continue')}
        buttonTestID="changeEmailContinueButton"
      >
        <Field form={form} name="newEmail" validate={addressRules}>
          {(field) => (
            <LabelledInputField
              {...field}
              label={translate('changeEmailScreen.New email').toUpperCase()}
              labelRenderWhenValid
              placeholder={translate('changeEmailScreen.New email')}
              keyboardType="email-address"
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="email"
              returnKeyType="done"
              showCheck
              testID="newEmailAddressTextField"
              onSubmitEditing={form.submit}
            />
          )}
        </Field>
        <ErrorLine>{failure}</ErrorLine>
      </FormBody>
    </TitledScreen>
  );
};
