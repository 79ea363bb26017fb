import { MainButton } from '@/common/buttons/MainButton';
import type { Form } from './Form';
import type { FormName } from './Forms';
import { useFormStatus } from './useForm';

interface SubmitButtonProps<Name extends FormName> {
  form: Form<Name>;
  buttonTestID?: string;
  children: string;
}

/** Submits the form. The button is disabled while a field is invalid or the form is being sent. */
export const SubmitButton = <Name extends FormName>({ form, ...button }: SubmitButtonProps<Name>) => {
  const { isValid, isSubmitting } = useFormStatus(form);
  return <MainButton {...button} primary disabled={!isValid || isSubmitting} onPress={form.submit} />;
};
