import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type CenterViewProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

export const CenterView = ({ children, style }: CenterViewProps) => (
  <View style={[styles.view, style]}>{children}</View>
);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F5FCFF' },
});
