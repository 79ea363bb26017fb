import type { ReactNode } from 'react';
import { Modal, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LayerBackdrop } from 'ui-components/layers/LayerBackdrop';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { useInsets } from '@/platform/screen/insets';
import { useScreenSize } from '@/platform/screen/screenSize';

interface WheelSheetProps {
  isOpen: boolean;
  /** Called when the user taps above the sheet, or when the system asks to close it. */
  onClose: () => void;
  /** The content of the bar above the wheel. */
  bar: ReactNode;
  barStyle?: StyleProp<ViewStyle>;
  wheelStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sheet with a wheel, which covers the lower half of the screen. */
export const WheelSheet = ({ isOpen, onClose, bar, barStyle, wheelStyle, children }: WheelSheetProps) => {
  const { bottom } = useInsets();
  const { width } = useScreenSize();
  return (
    <Modal visible={isOpen} transparent animationType="slide" onRequestClose={onClose}>
      <View style={[styles.screen, { width }]}>
        <LayerBackdrop onPress={onClose} />
        <View style={[styles.sheet, { paddingBottom: bottom }]}>
          <View style={[styles.bar, barStyle]}>{bar}</View>
          <View style={[styles.wheel, wheelStyle]}>{children}</View>
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, alignSelf: 'center' },
  sheet: { flex: 1, backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: scaleModerate(50),
    paddingHorizontal: scaleModerate(20),
    backgroundColor: uiKitColors.GREYS_GREY_6,
  },
  wheel: { flex: 1 },
});
