import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import type { Form } from '@/common/forms/Form';
import type { FormName } from '@/common/forms/Forms';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useFormStatus } from '@/common/forms/useForm';
import { translate } from '@/i18n/translate';

interface FormBodyProps<Name extends FormName> {
  form: Form<Name>;
  buttonText: string;
  buttonTestID?: string;
  children: ReactNode;
}

/** Shows a form's fields, with the submit button at the bottom of the screen. */
export const FormBody = <Name extends FormName>({
  form,
  buttonText,
  buttonTestID,
  children,
}: FormBodyProps<Name>) => {
  const { isSubmitting } = useFormStatus(form);
  return (
    <KeyboardAwareContainer scrollEnabled extraScrollHeight={30} contentContainerStyle={styles.content}>
      {children}
      <View style={styles.footer}>
        <SubmitButton form={form} buttonTestID={buttonTestID}>
          {isSubmitting ? translate('common.Loading') : buttonText}
        </SubmitButton>
      </View>
    </KeyboardAwareContainer>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: scaleModerate(24), padding: scaleModerate(24) },
  footer: { marginTop: 'auto' },
});
