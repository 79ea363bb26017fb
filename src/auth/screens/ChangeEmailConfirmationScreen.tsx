import { AccountChangedPage } from '@/auth/components/AccountChangedPage';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

export const ChangeEmailConfirmationScreen = () => (
  <AccountChangedPage
    scene="changeEmailConfirmation"
    screen={screens.ChangeEmailConfirmationScreen}
    title={translate('changeEmailConfirmationScreen.Email Updated')}
    text={translate('changeEmailConfirmationScreen.Email has been changed successfully')}
    buttonText={translate('common.Continue').toUpperCase()}
    buttonTestID="emailChangedConfirmationContinueButton"
    onConfirm={() => router.popTo('settingsScreen')}
  />
);
