import { useFormValue } from '@/common/forms/formValues';
import { SuccessScreen } from '@/common/screens/SuccessScreen';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { endSetup } from '@/sessions/setup/endSetup';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';

const SCREEN = screens.SessionSetupConfirmationScreen;

/** Tells the player that the session was saved. */
export const SessionSetupConfirmationScreen = () => {
  const dispatch = useAppDispatch();
  const sportId = useFormValue(SESSION_SETUP_FORM, 'sportId');

  useBlockedBackButton(true, () => Analytics.trackEvent(SCREEN, 'Back Button Pressed'));

  return (
    <SuccessScreen
      scene="sessionSetupConfirm"
      title={translate('sessionSetupConfirmationScreen.Session saved')}
      text={translate('sessionSetupConfirmationScreen.Session has been setup successfully')}
      modSportId={sportId}
      buttonTestID="sessionSetupConfirmButton"
      onContinue={() => {
        Analytics.trackEvent(SCREEN, events.setupConfirmButtonPress);
        dispatch(endSetup());
      }}
    />
  );
};
