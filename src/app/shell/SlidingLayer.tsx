import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useLayer } from 'ui-components/layers/useLayer';
import { sceneLayers } from '@/core/router/router';
import { isWeb } from '@/platform/device/os';
import { useScreenSize } from '@/platform/screen/screenSize';

interface SlidingLayerProps {
  isOpen: boolean;
  /** Read out by screen readers. */
  name: string | undefined;
  onClose: () => void;
  children: ReactNode;
  testID: string;
}

const SLIDE_MS = 300;

/** Only the layer's own button closes it. The back button does nothing, not even to the scene below. */
const ignoreBackButton = () => {};

/** A page that slides up over all scenes, and down again when it closes. */
export const SlidingLayer = ({ isOpen, name, onClose, children, testID }: SlidingLayerProps) => {
  /** From 0 (below the screen) to 1 (fully open). */
  const [openness] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) {
    setIsDrawn(true);
  }
  const layer = useLayer(isOpen, ignoreBackButton);
  // A link or a push closes all layers. This one must close too, or it would hide the scene that opens.
  useEffect(() => (isOpen ? sceneLayers.listen(onClose) : undefined), [isOpen, onClose]);

  const screen = useScreenSize();
  useEffect(() => {
    const slide = Animated.timing(openness, {
      toValue: isOpen ? 1 : 0,
      duration: SLIDE_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !isWeb(),
    });
    slide.start(({ finished }) => {
      if (finished && !isOpen) setIsDrawn(false);
    });
    return () => slide.stop();
  }, [openness, isOpen]);

  const translateY = openness.interpolate({ inputRange: [0, 1], outputRange: [screen.height, 0] });
  return (
    isDrawn && (
      <Animated.View
        ref={layer}
        role="dialog"
        aria-modal
        aria-label={name}
        tabIndex={-1}
        testID={testID}
        style={[styles.layer, { transform: [{ translateY }] }]}
      >
        {children}
      </Animated.View>
    )
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, outlineWidth: 0 },
});
