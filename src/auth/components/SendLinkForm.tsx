import { Keyboard, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { sendLoginLink } from '@/auth/signIn/magicLink';
import { MAGIC_SIGNIN_FORM } from '@/auth/signIn/signInForms';
import { MAIN_BUTTON_HEIGHT } from '@/common/buttons/MainButton';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { useAppDispatch } from '@/core/store/hooks';
import { EmailField } from './EmailField';
import { useClearErrors } from './useClearErrors';
import { useMagicLinkError } from './useMagicLinkError';

interface SendLinkFormProps {
  /** The button's text. */
  children: string;
  onSend: () => void;
  onBusy: (isBusy: boolean) => void;
}

/** Asks for an e-mail address, and has a sign-in link mailed to it. */
export const SendLinkForm = ({ children, onSend, onBusy }: SendLinkFormProps) => {
  const dispatch = useAppDispatch();
  const failure = useMagicLinkError();
  useClearErrors(MAGIC_SIGNIN_FORM);

  const form = useForm(MAGIC_SIGNIN_FORM, {
    initialValues: { email: '' },
    onSubmit: async ({ email = '' }) => {
      onSend();
      Keyboard.dismiss();
      onBusy(true);
      await dispatch(sendLoginLink(email));
      onBusy(false);
    },
  });
  const { isValid, isTouched } = useFormStatus(form);

  return (
    <>
      <EmailField
        form={form}
        showLeftImage
        leftImageSrc="email_semi"
        failure={failure}
        onSubmitEditing={form.submit}
      />
      <View style={styles.send}>
        {(isValid || !isTouched) && <SubmitButton form={form}>{children}</SubmitButton>}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  /** Keeps the space of the button while an invalid address hides it. */
  send: { minHeight: MAIN_BUTTON_HEIGHT, marginVertical: scaleModerate(12) },
});
