import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { useInsets } from '@/platform/screen/insets';
import { LayerBackdrop } from './LayerBackdrop';
import { useLayer } from './useLayer';

interface AbsoluteModalProps {
  /** Called when the user taps outside the box or presses the back button. */
  dismissPress?: () => void;
  zIndex?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  accessibilityLabel?: string;
  testID?: string;
}

/** A box on top of the screen that renders it. It is open for as long as it is rendered. */
export const AbsoluteModal = ({
  dismissPress,
  zIndex = 99,
  style,
  children,
  accessibilityLabel,
  testID,
}: AbsoluteModalProps) => {
  const isOpen = true;
  const layer = useLayer(isOpen, dismissPress);
  const { top, bottom } = useInsets();
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      tabIndex={-1}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={[styles.overlay, { zIndex }]}
    >
      <LayerBackdrop
        onPress={dismissPress}
        style={[styles.backdrop, { paddingTop: top, paddingBottom: bottom }]}
      >
        {/* Without its own pressable view, a tap inside the box would reach the backdrop and close the box. */}
        <Pressable accessible={false} tabIndex={-1} style={[styles.box, style]}>
          {children}
        </Pressable>
      </LayerBackdrop>
    </View>
  );
};

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, outlineWidth: 0 },
  backdrop: {
    justifyContent: 'center',
    paddingHorizontal: scaleModerate(16),
    backgroundColor: `${uiKitColors.HALVORN_GREY_1_292_F_33}BF`,
  },
  box: {
    backgroundColor: uiKitColors.GREYS_GREY_2,
    borderRadius: scaleModerate(4),
    padding: scaleModerate(16),
    paddingTop: 0,
    cursor: 'auto',
  },
});
