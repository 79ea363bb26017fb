import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { LogoAnimation } from 'ui-components';
import { busyProps } from '@/common/components/busyProps';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import legacyColors from '@/common/styles/legacyColors';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { isWeb } from '@/platform/device/os';

const CLOSE_AFTER_MS = 500;
const FADE_MS = 100;

/** After this time the splash closes by itself, in case nothing else has closed it. */
const TIMEOUT_MS = 30_000;

const fade = (opacity: Animated.Value, toValue: number) =>
  Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: !isWeb() });

/**
 * The splash that covers the app while a sign-in or a long save completes. When it closes, a black cover fades in
 * over the logo, and then fades out over the app.
 */
export const LoadingLightbox = () => {
  const [coverOpacity] = useState(() => new Animated.Value(0));
  const [showsLogo, setShowsLogo] = useState(true);

  useBlockedBackButton();

  useEffect(() => {
    let isClosing = false;
    let closing: ReturnType<typeof setTimeout> | undefined;
    // A fade does not finish if the splash is removed in the meantime.
    const showApp = (fadeIn: Animated.EndResult) => {
      if (fadeIn.finished) {
        setShowsLogo(false);
        fade(coverOpacity, 0).start((fadeOut) => fadeOut.finished && router.closeLayer('loadingLightbox'));
      }
    };
    const close = () => {
      if (!isClosing) {
        isClosing = true;
        closing = setTimeout(() => fade(coverOpacity, 1).start(showApp), CLOSE_AFTER_MS);
      }
    };
    const listener = AppEventBus.listen(CLOSE_LOAD_LIGHTBOX, close);
    const timeout = setTimeout(close, TIMEOUT_MS);
    return () => {
      AppEventBus.removeListener(CLOSE_LOAD_LIGHTBOX, listener);
      clearTimeout(closing);
      clearTimeout(timeout);
      coverOpacity.stopAnimation();
    };
  }, [coverOpacity]);

  return (
    <View {...busyProps()} style={StyleSheet.absoluteFill} testID="loadingLightbox">
      {showsLogo && (
        <View style={[StyleSheet.absoluteFill, styles.black]}>
          <LogoAnimation />
        </View>
      )}
      <Animated.View style={[StyleSheet.absoluteFill, styles.black, { opacity: coverOpacity }]} />
    </View>
  );
};

const styles = StyleSheet.create({ black: { backgroundColor: legacyColors.black } });
