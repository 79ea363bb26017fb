import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import {
  Animated,
  type DimensionValue,
  Easing,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import { topEdge } from 'ui-components/theme/topEdge';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { isWeb } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';
import { screenSize } from '@/platform/screen/screenSize';
import { LayerBackdrop } from './LayerBackdrop';
import { useLayer } from './useLayer';
import { useVerticalDrag } from './useVerticalDrag';

export interface SheetHandle {
  open: () => void;
  close: () => void;
}

export interface SlideUpModalProps {
  modalRef: Ref<SheetHandle>;
  modalMaxHeight?: DimensionValue;
  adjustToContentHeight?: boolean;
  closeOnOverlayTap?: boolean;
  panGestureEnabled?: boolean;
  /** Covers the screen behind the sheet. Without this, the user can still use that screen. */
  withOverlay?: boolean;
  withHandle?: boolean;
  handleStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const SLIDE_MS = 280;

/**
 * A sheet closes if the user pulls it down by this fraction of its height, or at this speed in points per
 * millisecond.
 */
const CLOSING_FRACTION = 0.3;
const CLOSING_SPEED = 0.5;

/** A sheet that slides over the lower part of the screen. `modalRef` opens and closes it. */
export const SlideUpModal = ({
  modalRef,
  modalMaxHeight = '90%',
  adjustToContentHeight = false,
  closeOnOverlayTap = true,
  panGestureEnabled = true,
  withOverlay = true,
  withHandle = true,
  handleStyle,
  style,
  children,
}: SlideUpModalProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const [height, setHeight] = useState(screenSize().height);
  /** How much of the sheet is visible: 0 when it is below the screen's edge, 1 when it is fully open. */
  const [shown] = useState(() => new Animated.Value(0));
  const { bottom } = useInsets();

  const slide = (toValue: 0 | 1, onEnd?: () => void) =>
    Animated.timing(shown, {
      toValue,
      duration: SLIDE_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !isWeb(),
    }).start(({ finished }) => finished && onEnd?.());
  const open = () => {
    setIsOpen(true);
    slide(1);
  };
  const close = () => slide(0, () => setIsOpen(false));

  useImperativeHandle(modalRef, () => ({ open, close }));
  const layer = useLayer(isOpen && withOverlay, close);
  const drag = useVerticalDrag({
    threshold: 8,
    onMove: (distance) => shown.setValue(1 - Math.max(0, distance) / height),
    onEnd: (distance, speed) => {
      if (distance > height * CLOSING_FRACTION || speed > CLOSING_SPEED) close();
      else slide(1);
    },
    onCancel: () => slide(1),
  });

  if (!isOpen) return null;

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <View style={styles.layer}>
      {withOverlay && (
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
          <LayerBackdrop onPress={closeOnOverlayTap ? close : undefined} style={styles.overlay} />
        </Animated.View>
      )}
      <Animated.View
        ref={layer}
        role="dialog"
        aria-modal={withOverlay}
        tabIndex={-1}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[
          styles.sheet,
          adjustToContentHeight ? styles.asTallAsContent : { height: modalMaxHeight },
          { paddingBottom: bottom, transform: [{ translateY }] },
        ]}
        {...(panGestureEnabled && drag)}
      >
        {withHandle && <View style={[styles.handle, handleStyle]} />}
        <ScrollView alwaysBounceVertical={false} showsVerticalScrollIndicator={false}>
          <View style={style}>{children}</View>
        </ScrollView>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  overlay: { backgroundColor: '#000000A6' },
  sheet: {
    outlineWidth: 0,
    // Otherwise selecting text would end the drag in a browser.
    userSelect: 'none',
    ...topEdge,
    backgroundColor: uiKitColors.GREYS_GREY_1,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
  },
  asTallAsContent: { maxHeight: '100%' },
  handle: {
    alignSelf: 'center',
    marginVertical: scaleModerate(8),
    width: scaleModerate(32),
    height: scaleModerate(4),
    borderRadius: scaleModerate(2),
    backgroundColor: uiKitColors.GREYS_GREY_5,
  },
});
