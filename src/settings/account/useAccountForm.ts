import { useState } from 'react';
import { Keyboard } from 'react-native';
import { showAlert } from '@/common/alerts/alertUtil';
import { canReachServer } from '@/common/alerts/canReachServer';
import type { FormValues } from '@/common/forms/Forms';
import { useForm } from '@/common/forms/useForm';
import Analytics from '@/core/analytics/Analytics';
import type { ScreenName } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

type AccountFormName = 'changeEmail' | 'changePassword';

interface AccountForm<Name extends AccountFormName> {
  /** The screen's name in analytics events. */
  screen: ScreenName;
  submit: (values: FormValues<Name>) => AppThunk<Promise<boolean>>;
  confirmation: 'changeEmailConfirmation' | 'changePasswordConfirmation';
  title: string;
  success: string;
}

/** A form that changes how the user signs in. After he has left it, an alert tells the outcome. */
export const useAccountForm = <Name extends AccountFormName>(
  name: Name,
  { screen, submit, confirmation, title, success }: AccountForm<Name>,
) => {
  const dispatch = useAppDispatch();
  const [hasFailed, setHasFailed] = useState(false);

  const send = async (values: FormValues<Name>) => {
    Analytics.trackEvent(screen, 'Continue button pressed');
    Keyboard.dismiss();
    if (!canReachServer()) {
      return;
    }
    setHasFailed(false);
    const isChanged = await dispatch(submit(values));
    setHasFailed(!isChanged);
    if (router.currentScene() !== name) {
      showAlert(
        title,
        isChanged ? success : translate('error.Your changes could not be saved Please try again'),
      );
    } else if (isChanged) {
      router.open(confirmation);
    }
  };

  return {
    form: useForm(name, { endsWithScreen: true, onSubmit: send }),
    failure: hasFailed && translate('error.Something doesnt look right'),
  };
};
