import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface LayerGroundProps {
  /** Without it taps are swallowed. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The second tap of a double tap that opened the layer must not close it again. */
const DOUBLE_TAP_MS = 400;

/** The area around a layer's content. A tap closes the layer. */
export const LayerGround = ({ onPress, style, children }: LayerGroundProps) => {
  const [openedAt] = useState(() => Date.now());
  const press = () => {
    if (Date.now() - openedAt >= DOUBLE_TAP_MS) onPress?.();
  };
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={press}
      style={[styles.ground, style]}
      testID="layerGround"
    >
      {children}
    </Pressable>
  );
};

const styles = StyleSheet.create({ ground: { flex: 1, cursor: 'auto' } });
