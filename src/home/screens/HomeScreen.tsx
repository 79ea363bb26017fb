import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import { AppEventBus, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { useAppDispatch } from '@/core/store/hooks';
import { loadHome } from '@/home/loadHome';
import { translate } from '@/i18n/translate';

/** The first tab: its loads end the splash of every sign-in. */
export const HomeScreen = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const record = AppEventBus.listen(USER_AUTHENTICATED, () => dispatch(loadHome()), true);
    return () => AppEventBus.removeListener(USER_AUTHENTICATED, record);
  }, [dispatch]);
  return (
    <SafeAreaScreen accessibilityLabel="homeScreen">
      <ScreenHeader lightTheme headerText={translate('homeScreen.Home')} isLeftHidden isRightHidden />
      <View style={styles.content}>
        <Icon name="home" size={scaleModerate(56)} color={appColors.GREYS_GREY_4} />
      </View>
      <DemoOverlayView />
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
