import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

type TickSquareProps = {
  isTicked: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The box of all check controls: an empty frame, or filled with orange when checked. */
export const TickSquare = ({ isTicked, style, children }: TickSquareProps) => (
  <View style={[styles.square, style, isTicked && styles.ticked]}>{children}</View>
);

const { PRIMARY_HALVORN_ORANGE, PRIMARY_HALVORN_WHITE } = uiKitColors;

const styles = StyleSheet.create({
  square: {
    width: scaleModerate(20),
    height: scaleModerate(20),
    marginTop: scaleModerate(2),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleModerate(2),
    borderColor: PRIMARY_HALVORN_WHITE,
  },
  ticked: {
    borderColor: PRIMARY_HALVORN_ORANGE,
    backgroundColor: PRIMARY_HALVORN_ORANGE,
  },
});
