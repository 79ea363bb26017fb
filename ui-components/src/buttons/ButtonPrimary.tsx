import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { Touchable } from './Touchable';
import { touchSlop } from './touchSlop';

type ButtonPrimaryProps = {
  children?: ReactNode;
  onPress?: () => void;
  onPressIn?: () => void;
  disabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  childrenContainerStyle?: StyleProp<ViewStyle>;
};

/** An orange button with any content. */
export const ButtonPrimary = ({
  children,
  buttonStyle,
  childrenContainerStyle,
  ...presses
}: ButtonPrimaryProps) => (
  <Touchable {...presses} style={[styles.box, buttonStyle]} hitSlop={touchSlop(HEIGHT)}>
    <View style={[styles.row, childrenContainerStyle]}>{children}</View>
  </Touchable>
);

const HEIGHT = scaleModerate(39);

const styles = StyleSheet.create({
  box: {
    flex: 1,
    height: HEIGHT,
    minHeight: HEIGHT,
    maxHeight: HEIGHT,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiKitColors.PRIMARY_HALVORN_ORANGE,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
