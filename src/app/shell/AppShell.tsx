import { StatusBar, StyleSheet, View } from 'react-native';
import { CoverContext, useCover } from 'ui-components/layers/useCover';
import { AppRouter } from '@/app/AppRouter';
import { useRestOfApp } from '@/app/landing/loadRestOfApp';
import { PortalHost } from '@/common/components/Portal';
import { isStrayTap } from '@/platform/controls/strayTaps';
import { tapGate } from '@/platform/controls/tapGate';

const tapGateProps = tapGate(isStrayTap);

/** Draws the scenes and the overlays that lie over them. */
export const AppShell = () => {
  const rest = useRestOfApp();
  const { isCovered, cover } = useCover();
  return (
    <View style={styles.shell} {...tapGateProps}>
      <StatusBar barStyle="light-content" />
      {rest && <rest.OfflineModeBanner style={styles.offline} />}
      <PortalHost>
        <AppRouter isCovered={isCovered} />
      </PortalHost>
      <CoverContext value={cover}>{rest && <rest.Overlays isCovered={isCovered} />}</CoverContext>
    </View>
  );
};

const styles = StyleSheet.create({
  shell: { flex: 1, backgroundColor: 'black' },
  offline: { margin: 0, zIndex: 1000 },
});
