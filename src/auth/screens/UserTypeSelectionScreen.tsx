import { StyleSheet } from 'react-native';
import { LoginUserTypeCard, scaleModerate } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { EnvConfig } from '@/core/config/EnvConfig';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

const NAME = 'Login User Type Selection Screen';

const signUp = () => {
  router.open('registrationInitialScreen');
  MixpanelInstance.track(`${NAME}: Go to individual sign up page`);
};

const signIn = () => {
  router.open('loginScreen');
  MixpanelInstance.track(`${NAME}: Go to individual sign in page`);
};

const signInToTeam = () => {
  router.open('passwordScreen', { isRegister: false });
  MixpanelInstance.track(`${NAME}: Go to team player sign in page`);
};

/** Live coaching uses newer pods, so only builds that support those invite coaches to it. */
const teamTexts = () =>
  EnvConfig.K5_DEBUG_ENABLED
    ? {
        titleText: translate('userTypeSelectionScreen.coach-title'),
        bodyText: translate('userTypeSelectionScreen.coach-description'),
        footerText: translate('userTypeSelectionScreen.coach-footer'),
      }
    : {
        titleText: translate('userTypeSelectionScreen.Team Players'),
        bodyText: translate(
          'userTypeSelectionScreen.For team players who are invited by a coach in an organized club',
        ),
      };

/** Asks newcomers whether they bought the pod themselves or got it from their club. */
export const UserTypeSelectionScreen = () => {
  useOnMount(() => trackComponentMountEffect(NAME));
  return (
    <SafeAreaScreen>
      <ScreenHeader
        headerText={translate('common.Get Started')}
        headerTextStyle={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={router.pop}
        leftAccessibilityLabel="userTypeBackButton"
        isRightHidden
      />
      <PageScroll testID="userTypeSelectionScreen" contentContainerStyle={styles.content}>
        <LoginUserTypeCard
          primary
          titleText={translate('userTypeSelectionScreen.Individual Players')}
          bodyText={translate('userTypeSelectionScreen.For athletes who purchased individually')}
          buttonText={translate('introScreen.Sign up')}
          buttonAction={signUp}
          buttonStyle={styles.signUpButton}
          buttonTestID="signUpButton"
          secondaryButton
          secondaryText={translate('userTypeSelectionScreen.Have an account?')}
          secondaryButtonText={translate('introScreen.Sign In')}
          secondaryButtonAction={signIn}
        />
        <LoginUserTypeCard
          secondary
          orangeOutline
          {...teamTexts()}
          buttonText={translate('introScreen.Sign In')}
          buttonTextStyle={styles.teamButtonText}
          buttonAction={signInToTeam}
          buttonTestID="teamSignInButton"
        />
      </PageScroll>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { paddingVertical: scaleModerate(12) },
  signUpButton: { marginBottom: scaleModerate(16) },
  teamButtonText: { color: appColors.PRIMARY_HALVORN_ORANGE },
});
