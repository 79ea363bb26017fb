import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { Divider } from '@/auth/components/Divider';
import { EmailField } from '@/auth/components/EmailField';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { SignInPage } from '@/auth/components/SignInPage';
import { useClearErrors } from '@/auth/components/useClearErrors';
import { useMagicLinkError } from '@/auth/components/useMagicLinkError';
import { REGISTER_FORM } from '@/auth/signIn/signInForms';
import { CountryAndTermsModal } from '@/auth/signUp/CountryAndTermsModal';
import type { NewUser } from '@/auth/signUp/finishSignUp';
import { SocialButton } from '@/auth/social/SocialButton';
import { useSocialSignUp } from '@/auth/social/useSocialSignUp';
import BoxInputField from '@/common/fields/BoxInputField';
import FieldErrorView from '@/common/fields/FieldErrorView';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import { useFormValue } from '@/common/forms/formValues';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm } from '@/common/forms/useForm';
import { nameFormat, required } from '@/common/forms/validators';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { isBlank } from '@/core/text';
import { translate } from '@/i18n/translate';
import type { SignInService } from '@/platform/signIn/RegistrationTypes';

const services: readonly SignInService[] = ['Apple', 'Facebook', 'Google'];

/** Signing up with an external service needs both names too. The error disappears once they are typed. */
const MissingNameError = ({ asksForNames }: { asksForNames: boolean }) => {
  const firstName = useFormValue(REGISTER_FORM, 'firstName');
  const lastName = useFormValue(REGISTER_FORM, 'lastName');
  return (
    <FieldErrorView style={styles.missingName}>
      {asksForNames && (isBlank(firstName) || isBlank(lastName)) && translate('register.name-error')}
    </FieldErrorView>
  );
};

const NameFields = ({ form }: { form: Form<typeof REGISTER_FORM> }) => (
  <View style={styles.names}>
    <Field form={form} name="firstName" validate={[required, nameFormat]}>
      {(field) => (
        <BoxInputField
          {...field}
          showCheck
          autoCapitalize="none"
          autoComplete="given-name"
          placeholder={translate('register.first-name')}
          returnKeyType="next"
          submitBehavior="submit"
          boxInputTestID="registerFirstNameInput"
          containerStyle={styles.name}
          onSubmitEditing={() => form.focusField('lastName')}
        />
      )}
    </Field>
    <Field form={form} name="lastName" validate={[required, nameFormat]}>
      {(field) => (
        <BoxInputField
          {...field}
          showCheck
          autoCapitalize="none"
          autoComplete="family-name"
          placeholder={translate('register.last-name')}
          returnKeyType="done"
          boxInputTestID="registerLastNameInput"
          containerStyle={styles.name}
        />
      )}
    </Field>
  </View>
);

/** The first sign-up screen: a name, and an e-mail address or an external service. */
export const RegistrationInitialScreen = () => {
  const isFocused = useIsFocused();
  const magicLinkError = useMagicLinkError();
  const [isBusy, setIsBusy] = useState(false);
  const [newUser, setNewUser] = useState<NewUser | null>(null);
  const [hasAgreed, setHasAgreed] = useState(false);
  const social = useSocialSignUp(setIsBusy, setNewUser);

  useClearErrors(REGISTER_FORM);
  useOnMount(() => {
    MixpanelInstance.timeEvent('Register');
    MixpanelInstance.track('Registry Started');
  });

  const form = useForm(REGISTER_FORM, {
    onSubmit: ({ email = null, firstName, lastName }) => {
      Keyboard.dismiss();
      setNewUser({ params: { email, firstName, lastName }, isSocial: false });
    },
  });

  const dismissModal = () => setNewUser(null);

  return (
    <SignInPage
      scene="registrationInitialScreen"
      title={translate('introScreen.Sign up')}
      isBusy={isBusy}
      modal={
        newUser && (
          <CountryAndTermsModal
            form={form}
            newUser={newUser}
            hasAgreed={hasAgreed}
            onAgree={setHasAgreed}
            onBusy={setIsBusy}
            // While another screen covers this one, the back button must not close the modal.
            onDismiss={isFocused ? dismissModal : undefined}
            onFinished={dismissModal}
          />
        )
      }
      footer={
        <SubmitButton form={form} buttonTestID="registerContinueButton">
          {translate('common.Continue')}
        </SubmitButton>
      }
    >
      {services.map((service) => (
        <SocialButton
          key={service}
          service={service}
          isConnected={service === social.connected}
          onPress={social.signUpWith}
        />
      ))}
      <ErrorLine>{social.error}</ErrorLine>
      <EmailField
        form={form}
        boxInputTestID="registerEmailInput"
        onSubmitEditing={() => form.focusField('firstName')}
      />
      <Divider>{translate('common.and')}</Divider>
      <MissingNameError asksForNames={social.asksForNames} />
      <NameFields form={form} />
      {/* While the modal is open, it shows this error itself. */}
      <ErrorLine>{!newUser && magicLinkError}</ErrorLine>
    </SignInPage>
  );
};

const styles = StyleSheet.create({
  /** Placed in the divider's lower margin. */
  missingName: { marginTop: scaleModerate(-12) },
  names: { flexDirection: 'row', gap: scaleModerate(12) },
  name: { flex: 1 },
});
