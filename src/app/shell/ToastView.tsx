import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { AppEventBus, TOAST, type ToastMessage } from '@/core/events/AppEventBus';
import { useAnnouncement } from '@/platform/controls/screenReader';
import { isWeb } from '@/platform/device/os';

const DEFAULT_MS = 1000;

/** Shows one short message at a time. A message that arrives meanwhile is dropped. */
export const ToastView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const [text, setText] = useState<string | null>(null);
  useAnnouncement(text ?? undefined);

  useEffect(() => {
    let isShowing = false;
    const show = ({ toastText, duration: wanted }: Partial<ToastMessage>) => {
      const duration = wanted || DEFAULT_MS;
      if (isShowing || !toastText) {
        return;
      }
      isShowing = true;
      setText(toastText);
      const fadeTo = (toValue: number) =>
        Animated.timing(opacity, { toValue, duration: duration / 4, useNativeDriver: !isWeb() });
      Animated.sequence([fadeTo(1), Animated.delay(duration / 2), fadeTo(0)]).start(() => {
        isShowing = false;
        setText(null);
      });
    };
    const listener = AppEventBus.listen(TOAST, show);
    return () => {
      AppEventBus.removeListener(TOAST, listener);
      opacity.stopAnimation();
    };
  }, [opacity]);

  return (
    text !== null && (
      <Animated.View style={[style, { opacity }]} role="status" aria-live="polite">
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{text}</BodyText>
      </Animated.View>
    )
  );
};
