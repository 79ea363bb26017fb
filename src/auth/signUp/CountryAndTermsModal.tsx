import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { AbsoluteModal, HalvornOnePicker, scaleModerate } from 'ui-components';
import { ErrorLine } from '@/auth/components/ErrorLine';
import { useMagicLinkError } from '@/auth/components/useMagicLinkError';
import { countryProperties } from '@/auth/signIn/signInAnalytics';
import { signInErrorText } from '@/auth/signIn/signInErrorText';
import { REGISTER_FORM } from '@/auth/signIn/signInForms';
import { MainButton } from '@/common/buttons/MainButton';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import { useFormValue } from '@/common/forms/formValues';
import { mustChooseCountry } from '@/common/forms/validators';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { PickerValue } from '@/platform/controls/PickerItem';
import { SELECTED_COUNTRY } from './appCountriesSlice';
import { getCountries } from './countries';
import { finishSignUp, type NewUser, registrationTypeOf } from './finishSignUp';
import { RESET_REGISTER_ERRORS } from './registerSlice';
import { TermsAgreementView } from './TermsAgreementView';

interface CountryAndTermsModalProps {
  form: Form<typeof REGISTER_FORM>;
  newUser: NewUser;
  hasAgreed: boolean;
  onAgree: (hasAgreed: boolean) => void;
  onBusy: (isBusy: boolean) => void;
  onDismiss: (() => void) | undefined;
  /** Called when the link has been mailed or the account has been created. */
  onFinished: () => void;
}

/** Asks every new user for their country and their consent to the terms. */
export const CountryAndTermsModal = ({
  form,
  newUser,
  hasAgreed,
  onAgree,
  onBusy,
  onDismiss,
  onFinished,
}: CountryAndTermsModalProps) => {
  const dispatch = useAppDispatch();
  const load = useLoad(getCountries);
  const countries = useAppSelector(({ appCountries }) => appCountries.countries);
  const magicLinkError = useMagicLinkError();
  const { error: hasFailed, errorMessage } = useAppSelector(({ register }) => register);
  const country = useFormValue(REGISTER_FORM, 'country');
  const [hasWithdrawn, setHasWithdrawn] = useState(false);

  const clearErrors = () => dispatch(RESET_REGISTER_ERRORS());
  useOnMount(() => {
    clearErrors();
  });

  const changeAgreement = (isChecked: boolean) => {
    onAgree(isChecked);
    setHasWithdrawn(!isChecked);
  };

  const saveSelectedCountryInState = (code: PickerValue) => {
    const chosen = countries.find(({ countryCode }) => countryCode === code) ?? null;
    MixpanelInstance.track('Registration Screen: Country Selected: ', {
      ...countryProperties(chosen),
      registrationType: registrationTypeOf(newUser),
    });
    dispatch(SELECTED_COUNTRY(chosen));
  };

  const finish = async () => {
    Keyboard.dismiss();
    clearErrors();
    onBusy(true);
    const isFinished = await dispatch(finishSignUp(newUser));
    onBusy(false);
    if (isFinished) {
      onFinished();
    }
  };

  return (
    <AbsoluteModal accessibilityLabel={translate('introScreen.Sign up')} dismissPress={onDismiss}>
      <TermsAgreementView
        checked={hasAgreed}
        onPress={changeAgreement}
        showWarning={hasWithdrawn}
        warningMessage={translate('error.term-and-condition')}
        style={styles.terms}
        errorStyle={styles.termsError}
      />
      <Loaded load={load} hasContent={countries.length > 0}>
        {() => (
          <Field form={form} name="country" validate={[mustChooseCountry]}>
            {(field) => (
              <HalvornOnePicker
                {...field}
                list={countries.map(({ countryName, countryCode }) => ({
                  name: countryName,
                  value: countryCode,
                }))}
                placeholder={translate('registrationInitialScreen.select-country')}
                warningMessage={translate('error.choose-country')}
                onValueChange={saveSelectedCountryInState}
              />
            )}
          </Field>
        )}
      </Loaded>
      <MainButton
        primary
        buttonTestID="registerModalContinueButton"
        disabled={!country || !hasAgreed}
        onPress={finish}
      >
        {translate('common.Continue')}
      </MainButton>
      <ErrorLine>{magicLinkError ?? (hasFailed && signInErrorText(errorMessage))}</ErrorLine>
    </AbsoluteModal>
  );
};

const styles = StyleSheet.create({
  terms: { marginTop: scaleModerate(20) },
  termsError: { marginVertical: scaleModerate(4) },
});
