import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/device/os';

/**
 * Hides the content under a layer from a phone's screen reader. In a browser, the layer's `aria-modal` does that.
 */
export const CoveredView = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => (
  <View style={styles.view} aria-hidden={isCovered && !isWeb()}>
    {children}
  </View>
);

const styles = StyleSheet.create({ view: { flex: 1 } });
