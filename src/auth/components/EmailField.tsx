import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import BoxInputField from '@/common/fields/BoxInputField';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import { emailFormat, required } from '@/common/forms/validators';
import { translate } from '@/i18n/translate';

type FormWithEmail = 'magicSignInForm' | 'registrationForm' | 'requestPasswordReset';

type EmailFieldProps<Name extends FormWithEmail> = Omit<
  ComponentProps<typeof BoxInputField>,
  'input' | 'meta'
> & { form: Form<Name> };

/** The e-mail address, for any of the sign-in forms. */
export const EmailField = <Name extends FormWithEmail>({ form, ...props }: EmailFieldProps<Name>) => (
  <Field form={form} name="email" validate={[required, emailFormat]}>
    {(field) => (
      <BoxInputField
        placeholder={translate('common.Enter your email here')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        returnKeyType="next"
        submitBehavior="submit"
        showCheck
        containerStyle={styles.field}
        {...props}
        {...field}
      />
    )}
  </Field>
);

const styles = StyleSheet.create({ field: { marginVertical: scaleModerate(8) } });
