import { StatusBar, StyleSheet, View } from 'react-native';
import { LayerContext, useOpenLayers } from 'ui-components/layers/useOpenLayers';
import { AppRouter } from '@/app/AppRouter';
import { useRestOfApp } from '@/app/landing/loadRestOfApp';
import { PortalHost } from '@/common/components/Portal';
import { isStrayTap } from '@/platform/controls/strayTaps';
import { tapBlocker } from '@/platform/controls/tapBlocker';

const tapBlockerProps = tapBlocker(isStrayTap);

/** Draws the scenes and the overlays that lie over them. */
export const AppShell = () => {
  const rest = useRestOfApp();
  const { isCovered, registerLayer } = useOpenLayers();
  return (
    <View style={styles.shell} {...tapBlockerProps}>
      <StatusBar barStyle="light-content" />
      {rest && <rest.OfflineModeBanner style={styles.offline} />}
      <PortalHost>
        <AppRouter isCovered={isCovered} />
      </PortalHost>
      <LayerContext value={registerLayer}>{rest && <rest.Overlays isCovered={isCovered} />}</LayerContext>
    </View>
  );
};

const styles = StyleSheet.create({
  shell: { flex: 1, backgroundColor: 'black' },
  offline: { margin: 0, zIndex: 1000 },
});
