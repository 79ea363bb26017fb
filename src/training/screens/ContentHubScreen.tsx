import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import ScreenHeader from '@/common/components/ScreenHeader';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useWasShown } from '@/common/screens/useWasShown';
import appColors from '@/common/styles/appColors';
import { setStatusBarDark, setStatusBarLight } from '@/common/styles/statusBar';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getContentHubContent } from '@/training/contentHub/contentHubActions';
import { Library } from '@/training/contentHub/hub/Library';
import { StatusBarBackground } from '@/training/contentHub/StatusBarBackground';

const onFocus = () => {
  setStatusBarDark();
  Analytics.trackScreenView(screens.ContentHubScreen);
  return setStatusBarLight;
};

const LibraryLoad = () => <Loaded load={useLoad(getContentHubContent)}>{() => <Library />}</Loaded>;

/** Loads the articles only if they are missing: each load chooses another article for the home screen. */
const LoadedLibrary = () => {
  const hasContent = useAppSelector(({ contentHub }) => contentHub.tabsList.length > 0);
  return hasContent ? <Library /> : <LibraryLoad />;
};

/** The academy's tab. */
export const ContentHubScreen = () => {
  const wasShown = useWasShown();
  useFocusEffect(onFocus);
  return (
    <TrackedScreen name="contentHubScreen">
      <SafeAreaScreen testID="contentHubScreen">
        <ScreenHeader
          lightTheme={false}
          headerText={translate('common.Halvorn Academy')}
          isLeftHidden
          isRightHidden
          style={styles.header}
        />
        <View style={styles.page}>{wasShown && <LoadedLibrary />}</View>
        <DemoOverlayView />
      </SafeAreaScreen>
      <StatusBarBackground color={appColors.PRIMARY_HALVORN_WHITE} />
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  header: { backgroundColor: appColors.PRIMARY_HALVORN_WHITE },
  page: { flex: 1 },
});
