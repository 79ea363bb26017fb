import { useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { HalvornText } from 'ui-components';
import { loadFonts } from 'ui-components/theme/fonts';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { createAppStore } from '@/app/createAppStore';
import { ToastView } from '@/app/shell/ToastView';
import { PortalHost } from '@/common/components/Portal';
import ScreenHeader from '@/common/components/ScreenHeader';
import { changeLanguage } from '@/i18n/translate';
import { getUrlParameter } from '@/platform/device/getUrlParameter';
import { Contents } from './Contents';
import { allReports } from './reports';
import { sections } from './sections';

const store = createAppStore();

changeLanguage(getUrlParameter('language') ?? 'en');

const listenToAddress = (listener: () => void) => {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};

/** The section is part of the page's address, such as `#Buttons`, so that a reload and the Back button work. */
const useSectionName = () =>
  useSyncExternalStore(listenToAddress, () => decodeURIComponent(window.location.hash.slice(1)));

const Reports = () => {
  const reports = useSyncExternalStore(allReports.listen, allReports.get);
  return (
    <View role="status" style={styles.reports}>
      <HalvornText numberOfLines={1} style={styles.report}>
        {reports.length > 0 ? `${reports.length}  ${reports.at(-1)}` : 'Reports of the controls appear here.'}
      </HalvornText>
    </View>
  );
};

loadFonts();

/** Shows every control of the app in its different states, for engineers who work on them. */
export const KitPage = () => {
  const name = useSectionName();
  const Section = sections[name];
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <View style={styles.page}>
          <PortalHost>
            <ScreenHeader
              lightTheme
              headerText={Section ? name : 'Kit'}
              leftIcon={Section && 'icon24PxArrowLeftBack'}
              leftIconFunc={() => {
                window.location.hash = '';
              }}
              leftAccessibilityLabel="Back"
            />
            <ScrollView key={name} contentContainerStyle={styles.content}>
              {Section ? <Section /> : <Contents names={Object.keys(sections)} />}
            </ScrollView>
            <Reports />
          </PortalHost>
          <View style={styles.toast} pointerEvents="none">
            <ToastView style={styles.toastBox} />
          </View>
        </View>
      </SafeAreaProvider>
    </Provider>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: uiKitColors.PRIMARY_HALVORN_BLACK },
  content: { paddingTop: 8, paddingBottom: 48 },
  reports: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: uiKitColors.GREYS_GREY_1 },
  report: { fontSize: 12 },
  toastBox: { padding: 15, borderRadius: 15, backgroundColor: uiKitColors.GREYS_GREY_2 },
  toast: { position: 'absolute', left: 16, right: 16, bottom: 60, alignItems: 'center' },
});
