import { StyleSheet, View } from 'react-native';
import { PaperPlaneMessage } from '@/auth/components/PaperPlaneMessage';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SignInPage } from '@/auth/components/SignInPage';
import { MainButton } from '@/common/buttons/MainButton';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { openEmailApp } from '@/platform/links/emailApp';

const openInbox = () =>
  openEmailApp({
    title: translate('registrationCheckEmailScreen.Open mail app'),
    message: translate('registrationCheckEmailScreen.Which app would you like to open?'),
    cancelLabel: translate('common.Cancel'),
  });

/** Says that a sign-in link is on its way. */
export const RegistrationCheckEmailScreen = () => {
  const { trackRunvikEvent } = useTrackedScreen(screens.RegistrationCheckEmailScreen);

  const goToCreatePassword = () => {
    trackRunvikEvent(
      'Create Password Manually Pressed',
      undefined,
      new AnalyticsEvent(AnalyticsEventNames.registrationCheckEmailScreenCreatePasswordManuallyPressed),
    );
    router.open('passwordScreen', { isRegister: true });
  };

  return (
    <SignInPage
      scene="registrationCheckEmailScreen"
      title={translate('introScreen.Sign In')}
      footer={
        <>
          <QuestionLink
            question={translate('registrationCheckEmailScreen.Not working?')}
            link={translate('registrationCheckEmailScreen.Create a password here')}
            testID="createManualPassword"
            onPress={goToCreatePassword}
          />
          <MainButton primary onPress={openInbox}>
            {translate('registrationCheckEmailScreen.Open mail app')}
          </MainButton>
        </>
      }
    >
      <View style={styles.middle}>
        <PaperPlaneMessage
          heading={translate('registrationCheckEmailScreen.Check your email!')}
          text={translate(
            "registrationCheckEmailScreen.We've sent you an email with a quick sign-in link that confirms your account",
          )}
        />
      </View>
    </SignInPage>
  );
};

const styles = StyleSheet.create({ middle: { flexGrow: 1, justifyContent: 'center' } });
