import { SuccessScreen } from '@/common/screens/SuccessScreen';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

interface ChangeSportSuccessScreenProps {
  modSportId: number;
  fromProfileScreen?: boolean;
  fromSettingsScreen?: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    changeSportSuccessScreen: ChangeSportSuccessScreenProps;
    profileChangeSportSuccessScreen: ChangeSportSuccessScreenProps;
  }
}

/** Confirms a new default sport, and returns to the screen where the change began. */
export const ChangeSportSuccessScreen = ({
  modSportId,
  fromProfileScreen = false,
  fromSettingsScreen = false,
}: ChangeSportSuccessScreenProps) => {
  const leave = () => {
    Analytics.trackEvent('ChangeSportSuccessScreen', 'Set as Default Button Pressed');
    router.popTo(fromSettingsScreen ? 'settingsScreen' : fromProfileScreen ? 'profileScreen' : 'homeScreen');
  };
  return (
    <SuccessScreen
      scene={fromProfileScreen ? 'profileChangeSportSuccessScreen' : 'changeSportSuccessScreen'}
      title={translate('changeSportSuccessScreen.Default Sport Saved!')}
      text={translate('changeSportSuccessScreen.Your default sport has been updated successfully!')}
      modSportId={modSportId}
      onContinue={leave}
      buttonTestID="sportSuccessScreenContinue"
    />
  );
};
