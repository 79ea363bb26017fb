import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

type CenterHorizontalProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

export const CenterHorizontal = ({ children, style }: CenterHorizontalProps) => (
  <View style={[styles.view, style]}>{children}</View>
);

const styles = StyleSheet.create({
  view: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: scaleModerate(20),
    backgroundColor: uiKitColors.HALVORN_BLACK_101010,
  },
});
