import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { isStrayTap } from 'ui-components/buttons/strayTaps';
import { CoverContext } from 'ui-components/layers/CoverContext';
import { AppRouter } from '@/app/AppRouter';
import { useRestOfApp } from '@/app/landing/loadRestOfApp';
import { PortalHost } from '@/common/components/Portal';
import { tapGate } from '@/platform/controls/tapGate';

const gate = tapGate(isStrayTap);

/** Draws the scenes with what lies over all of them. */
export const AppShell = () => {
  const rest = useRestOfApp();
  const [coverCount, setCoverCount] = useState(0);
  const [cover] = useState(() => () => {
    setCoverCount((count) => count + 1);
    return () => setCoverCount((count) => count - 1);
  });
  return (
    <View style={styles.shell} {...gate}>
      <StatusBar barStyle="light-content" />
      {rest && <rest.OfflineModeBanner style={styles.offline} />}
      <PortalHost>
        <AppRouter isCovered={coverCount > 0} />
      </PortalHost>
      <CoverContext value={cover}>{rest && <rest.Overlays />}</CoverContext>
    </View>
  );
};

const styles = StyleSheet.create({
  shell: { flex: 1, backgroundColor: 'black' },
  offline: { margin: 0, zIndex: 1000 },
});
