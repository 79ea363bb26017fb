import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/device/os';

/** A phone reads what lies below a layer, unless it is told not to. A browser goes by the layer's `aria-modal`. */
export const CoveredView = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => (
  <View style={styles.view} aria-hidden={isCovered && !isWeb()}>
    {children}
  </View>
);

const styles = StyleSheet.create({ view: { flex: 1 } });
