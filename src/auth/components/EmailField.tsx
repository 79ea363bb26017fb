import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { type FormWithEmail, typeEmail } from '@/auth/signIn/signInForms';
import BoxInputField from '@/common/fields/BoxInputField';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import { emailFormat, required } from '@/common/forms/validators';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

type EmailFieldProps<Name extends FormWithEmail> = Omit<
  ComponentProps<typeof BoxInputField>,
  'input' | 'meta'
> & {
  form: Form<Name>;
  /** Why a well-formed address was not accepted. */
  failure?: string | null;
};

/** The field for the e-mail address in all sign-in forms. */
export const EmailField = <Name extends FormWithEmail>({
  form,
  failure,
  ...props
}: EmailFieldProps<Name>) => {
  const dispatch = useAppDispatch();
  return (
    <Field
      form={form}
      name="email"
      validate={[required, emailFormat]}
      onEdit={(email) => dispatch(typeEmail(email))}
    >
      {({ input, meta }) => (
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
          input={input}
          meta={{ ...meta, warning: failure ?? undefined }}
        />
      )}
    </Field>
  );
};

const styles = StyleSheet.create({ field: { marginTop: scaleModerate(8) } });
