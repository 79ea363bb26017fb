import type { ReactNode } from 'react';
import { Modal, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LayerBackdrop } from 'ui-components/layers/LayerBackdrop';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { useInsets } from '@/platform/screen/insets';
import { useScreenSize } from '@/platform/screen/screenSize';

interface WheelSheetProps {
  isOpen: boolean;
  /** Called by a tap above the sheet and by the system's close request. */
  onClose: () => void;
  /** What stands in the bar above the wheel. */
  bar: ReactNode;
  barStyle?: StyleProp<ViewStyle>;
  wheelStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The lower half of the screen with a wheel in it, above everything else. */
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
