import { Keyboard } from 'react-native';
import { showAlert } from '@/common/alerts/alertUtil';
import { sendOrShowError } from '@/common/alerts/saveOrShowError';
import { LimitedTextField } from '@/common/fields/LimitedTextField';
import { Field } from '@/common/forms/Field';
import { change } from '@/common/forms/formActions';
import { useForm } from '@/common/forms/useForm';
import { required } from '@/common/forms/validators';
import { useIsShown } from '@/common/screens/useIsShown';
import appColors from '@/common/styles/appColors';
import Analytics from '@/core/analytics/Analytics';
import type { ScreenName } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { FormBody } from '@/settings/components/FormBody';

const LIMIT = 180;
const RULES = [required];

interface MessageFormProps {
  name: 'userFeedbackForm' | 'customerSupportForm';
  send: (text: string) => AppThunk<Promise<boolean>>;
  placeholder: string;
  /** The title of the alert that shows the outcome. */
  title: string;
  success: string;
  failure: string;
  /** The names of the screen and its button in analytics. */
  screen: ScreenName;
  event: string;
}

/** A form that sends a message to support. If that fails, the text stays in its field. */
export const MessageForm = ({
  name,
  send,
  placeholder,
  title,
  success,
  failure,
  screen,
  event,
}: MessageFormProps) => {
  const dispatch = useAppDispatch();
  const isShown = useIsShown();
  const form = useForm(name, {
    destroyOnUnmount: true,
    onSubmit: async ({ text = '' }) => {
      Analytics.trackEvent(screen, event);
      Keyboard.dismiss();
      const showError = () => {
        // If the form is empty, the user has left the screen. The text is put back for their return.
        if (!form.getStatus().isDirty) {
          dispatch(change(name, 'text', text));
        }
        showAlert(title, failure);
      };
      if (await dispatch(sendOrShowError(send(text), showError))) {
        if (isShown()) {
          router.pop();
        }
        showAlert(title, success);
      }
    },
  });

  return (
    <FormBody form={form} buttonText={translate('common.Submit')}>
      <Field form={form} name="text" validate={RULES}>
        {({ input }) => (
          <LimitedTextField
            name={input.name}
            value={input.value}
            onChange={input.onChange}
            placeholder={placeholder}
            limit={LIMIT}
            isLimitEnforced
            isCountBelow
            countColor={appColors.PRIMARY_HALVORN_ORANGE}
            emptyCount={`${LIMIT} ${translate('common.Character Limit')}`}
          />
        )}
      </Field>
    </FormBody>
  );
};
