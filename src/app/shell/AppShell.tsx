import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import { AppRouter } from '@/app/AppRouter';
import { PortalHost } from '@/common/components/Portal';
import { useAppDispatch } from '@/core/store/hooks';
import { AttentionHost } from '@/home/attention/AttentionHost';
import { isIOS } from '@/platform/device/os';
import { ErrorIndicator } from './ErrorIndicator';
import { InfoModalView } from './InfoModalView';
import { OfflineModeBanner } from './OfflineModeBanner';
import { ProComparisonModal } from './proComparison/ProComparisonModal';
import { startAppWideWork } from './startAppWideWork';
import { ToastView } from './ToastView';

/** Draws the scenes with what lies over all of them, and watches what belongs to no screen. */
export const AppShell = () => {
  const dispatch = useAppDispatch();
  useEffect(() => startAppWideWork(dispatch), [dispatch]);
  return (
    <View style={styles.shell}>
      <StatusBar barStyle={isIOS() ? 'dark-content' : 'light-content'} />
      <OfflineModeBanner style={styles.offline} />
      <PortalHost>
        <AppRouter />
      </PortalHost>
      <ErrorIndicator style={styles.errors} />
      <InfoModalView />
      <ProComparisonModal />
      <AttentionHost />
      <View style={styles.toastPlace} pointerEvents="none">
        <ToastView style={styles.toast} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  shell: { flex: 1, backgroundColor: 'black' },
  offline: { margin: 0, zIndex: 1000 },
  errors: { position: 'absolute', left: 0, bottom: 62, opacity: 0.6 },
  toastPlace: {
    position: 'absolute',
    left: scaleModerate(16),
    right: scaleModerate(16),
    bottom: scaleByHeight(70),
    alignItems: 'center',
    zIndex: 9999,
  },
  toast: {
    backgroundColor: '#464546',
    padding: scaleModerate(15),
    borderRadius: scaleModerate(15),
  },
});
