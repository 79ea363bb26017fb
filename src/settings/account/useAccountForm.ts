import { useState } from 'react';
import { Keyboard } from 'react-native';
import { showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import type { FormValues } from '@/common/forms/Forms';
import { useForm } from '@/common/forms/useForm';
import { useIsShown } from '@/common/screens/useIsShown';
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
  submit: (values: FormValues<Name>) => AppThunk<Promise<boolean | 'emailInUse'>>;
  confirmation: 'changeEmailConfirmation' | 'changePasswordConfirmation';
  title: string;
  success: string;
}

/** A form for a new email address or password. Users who have left it see the result in an alert. */
export const useAccountForm = <Name extends AccountFormName>(
  name: Name,
  { screen, submit, confirmation, title, success }: AccountForm<Name>,
) => {
  const dispatch = useAppDispatch();
  const isShown = useIsShown();
  const [failure, setFailure] = useState('');

  const send = async (values: FormValues<Name>) => {
    Analytics.trackEvent(screen, 'Continue button pressed');
    Keyboard.dismiss();
    if (!dispatch(ensureChangesAllowed())) {
      return;
    }
    setFailure('');
    const outcome = await dispatch(submit(values));
    if (outcome === true) {
      if (isShown()) {
        router.replace(confirmation);
      } else {
        showAlert(title, success);
      }
      return;
    }
    const inUseText = outcome === 'emailInUse' ? translate('error.Email is already in use') : undefined;
    setFailure(inUseText ?? translate('error.Something doesnt look right'));
    if (!isShown()) {
      showAlert(title, inUseText ?? translate('error.Your changes could not be saved Please try again'));
    }
  };

  return {
    form: useForm(name, { destroyOnUnmount: true, onSubmit: send }),
    failure,
  };
};
