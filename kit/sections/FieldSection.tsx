import { HalvornButton } from 'ui-components';
import BoxInputField from '@/common/fields/BoxInputField';
import DatePickerField from '@/common/fields/DatePickerField';
import LabelledInputField from '@/common/fields/LabelledInputField';
import MultilineTextField from '@/common/fields/MultilineTextField';
import { Field } from '@/common/forms/Field';
import { useForm } from '@/common/forms/useForm';
import { dateOfBirth, emailFormat, minMaxValue, password, required } from '@/common/forms/validators';
import TermsConditionsLabel from '@/common/legal/TermsConditionsLabel';
import TermsLinksFooter from '@/common/legal/TermsLinksFooter';
import { Example } from '../Example';
import { report, reportPress } from '../reports';

declare module '../../src/common/forms/Forms' {
  interface Forms {
    kitFields: {
      email: string;
      password: string;
      weight: string | number;
      club: string;
      height: string | number;
      born: string;
      kickOff: string;
      comment: string;
    };
  }
}

const BIRTH_FORMAT = 'Do MMMM YYYY';
const LATEST_BIRTH = '1st January 2012';

const isEmail = [required, emailFormat];
const isPassword = [required, password];
const isWeight = [minMaxValue('weight', 40, 120, 'kg')];
const isBirth = [required, dateOfBirth(BIRTH_FORMAT, LATEST_BIRTH, 13)];
const isFilled = [required];

export const FieldSection = () => {
  const form = useForm('kitFields', {
    initialValues: { weight: 72 },
    onSubmit: (values) => report('submitted', values),
  });
  return (
    <>
      <Example name="BoxInputField: e-mail, password, with a unit">
        <Field form={form} name="email" validate={isEmail}>
          {(field) => (
            <BoxInputField
              {...field}
              placeholder="E-mail"
              inputMode="email"
              autoCapitalize="none"
              showCheck
              showLeftImage
              leftImageSrc="email_semi"
            />
          )}
        </Field>
        <Field form={form} name="password" validate={isPassword}>
          {(field) => <BoxInputField {...field} placeholder="Password" secureTextEntry />}
        </Field>
        <Field form={form} name="weight" validate={isWeight}>
          {(field) => (
            <BoxInputField {...field} placeholder="Weight" append="kg" inputMode="numeric" showCheck />
          )}
        </Field>
      </Example>
      <Example name="LabelledInputField">
        <Field form={form} name="club" validate={isFilled}>
          {(field) => (
            <LabelledInputField {...field} label="Club" placeholder="Where do you play?" showCheck />
          )}
        </Field>
        <Field form={form} name="height" validate={isFilled}>
          {(field) => (
            <LabelledInputField
              {...field}
              label="Height"
              placeholder="Height"
              append="cm"
              inputMode="numeric"
              labelRenderWhenValid
              labelAsRequiredError
            />
          )}
        </Field>
      </Example>
      <Example name="DatePickerField">
        <Field form={form} name="born" validate={isBirth}>
          {(field) => (
            <DatePickerField
              {...field}
              heading="Date of birth"
              placeholder="Date of birth"
              dateFormat={BIRTH_FORMAT}
              maxDate={LATEST_BIRTH}
              hasCheck
            />
          )}
        </Field>
        <Field form={form} name="kickOff" validate={isFilled}>
          {(field) => (
            <DatePickerField {...field} heading="Kick-off" placeholder="Kick-off" mode="time" labelAsError />
          )}
        </Field>
      </Example>
      <Example name="MultilineTextField">
        <Field form={form} name="comment">
          {(field) => <MultilineTextField {...field} placeholder="How did it go?" />}
        </Field>
      </Example>
      <Example name="All fields together">
        <HalvornButton primary onPress={form.submit}>
          SUBMIT
        </HalvornButton>
      </Example>
      <Example name="TermsConditionsLabel, TermsLinksFooter">
        <TermsConditionsLabel
          onTermsConditionsPress={reportPress('terms')}
          onPrivacyPolicyPress={reportPress('privacy')}
        >
          {'By signing up you accept the '}
        </TermsConditionsLabel>
        <TermsLinksFooter message="By going on you accept the" />
      </Example>
    </>
  );
};
