import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { HalvornButton, scaleModerate } from 'ui-components';
import logo from 'ui-components/images/halvorn-one-logo.png';
import { BusyLayer } from '@/auth/components/BusyLayer';
import { getClubBadge } from '@/auth/intro/clubBadges';
import { DemoBar } from '@/auth/intro/DemoBar';
import { IntroPage } from '@/auth/intro/IntroPage';
import { introPages } from '@/auth/intro/introPages';
import { goToLoggedInScreen } from '@/auth/session/enterApp';
import { loginDemoUser } from '@/auth/signIn/signIn';
import PagedCarousel from '@/common/paging/PagedCarousel';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { screens } from '@/core/analytics/screens';
import { isIphoneXOrLarger, isSmallIphone } from '@/core/device/deviceChecks';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { useInsets } from '@/platform/screen/insets';

const getStarted = () => {
  router.open('userTypeSelectionScreen');
  MixpanelInstance.track('Go To Login User Type Selection Screen');
};

const buttonMargin = () => {
  if (isIphoneXOrLarger()) return 40;
  return isSmallIphone() ? 20 : 30;
};

/** The first screen for users who are not signed in. */
export const IntroScreen = () => {
  const dispatch = useAppDispatch();
  const { trackRunvikEvent } = useTrackedScreen(screens.IntroScreen);
  const { top } = useInsets();
  const [isBusy, setIsBusy] = useState(false);
  const pages = introPages();

  useOnMount(() => {
    dispatch(getClubBadge());
  });

  const explore = async () => {
    trackRunvikEvent('Explore Button Pressed');
    setIsBusy(true);
    const isSignedIn = await dispatch(loginDemoUser());
    MixpanelInstance.track('Go To Demo Account');
    if (isSignedIn) {
      goToLoggedInScreen();
    }
    setIsBusy(false);
  };

  const logoTop = Math.max(scaleModerate(isIphoneXOrLarger() ? 70 : 40), top + scaleModerate(16));
  return (
    <TrackedScreen name="introScreen">
      <View style={styles.screen} testID="introScreen">
        <View style={styles.pages}>
          <PagedCarousel
            data={pages}
            renderItem={({ item }) => <IntroPage {...item} />}
            paginationBottom={72}
            bounces={false}
            onSnapToItem={(page) => trackRunvikEvent(pages[page]?.visitEvent)}
          />
          <View style={[styles.logoContainer, { top: logoTop }]} pointerEvents="none">
            <Image source={logo} style={styles.logo} alt="Halvorn One" />
          </View>
          <View style={[styles.button, { marginHorizontal: scaleModerate(buttonMargin()) }]}>
            <HalvornButton primary noFlex buttonTestID="getStarted" onPress={getStarted}>
              {translate('common.Get Started').toUpperCase()}
            </HalvornButton>
          </View>
        </View>
        <DemoBar onPress={explore} />
        {isBusy && <BusyLayer />}
      </View>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  pages: { flex: 1 },
  logoContainer: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  logo: { width: scaleModerate(180), height: scaleModerate(30) },
  button: { position: 'absolute', left: 0, right: 0, bottom: scaleModerate(26) },
});
