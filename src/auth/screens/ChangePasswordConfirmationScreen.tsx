import { AccountChangedPage } from '@/auth/components/AccountChangedPage';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

/** The user may have opened the password screens without going through the login screen. */
const goToLogin = () => {
  if (!router.popTo('loginScreen')) {
    router.reset('introScreen');
    router.open('loginScreen');
  }
};

export const ChangePasswordConfirmationScreen = ({ fromReset = false }: { fromReset?: boolean }) => (
  <AccountChangedPage
    scene="changePasswordConfirmation"
    screen={screens.ChangePasswordConfirmationScreen}
    buttonTestID="passwordUpdatedContinueButton"
    {...(fromReset
      ? {
          title: translate('changePasswordConfirmationScreen.Password Reset'),
          text: translate("changePasswordConfirmationScreen.Now let's get you logged in and started"),
          buttonText: translate('common.Login'),
          onConfirm: goToLogin,
        }
      : {
          title: translate('changePasswordConfirmationScreen.Password updated'),
          text: translate('changePasswordConfirmationScreen.Password has been changed successfully'),
          buttonText: translate('common.Continue'),
          onConfirm: () => router.popTo('settingsScreen'),
        })}
  />
);
