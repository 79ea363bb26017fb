import { type ReactNode, useEffect } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { blockDoubleTap } from '@/platform/controls/strayTaps';

interface LayerBackdropProps {
  /** Without this, taps on the backdrop do nothing. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The area around a layer's content. A tap on it closes the layer. */
export const LayerBackdrop = ({ onPress, style, children }: LayerBackdropProps) => {
  // The second tap of a double tap that opened the layer must not close it again.
  useEffect(blockDoubleTap, []);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={[styles.backdrop, style]}
      testID="layerGround"
    >
      {children}
    </Pressable>
  );
};

const styles = StyleSheet.create({ backdrop: { flex: 1, cursor: 'auto' } });
