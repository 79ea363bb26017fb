import { SuccessScreen } from '@/common/screens/SuccessScreen';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

const leave = () => {
  Analytics.trackEvent('ProfileEditSuccessScreen', 'Confirm Button Pressed');
  router.replace('profileScreen');
};

export const ProfileEditSuccessScreen = () => (
  <SuccessScreen
    scene="profileEditSuccessScreen"
    title={translate('profileEditSuccessScreen.Profile Saved')}
    text={translate('profileEditSuccessScreen.Your profile has been updated successfully')}
    onContinue={leave}
    buttonTestID="profileSuccessContinueButton"
  />
);
