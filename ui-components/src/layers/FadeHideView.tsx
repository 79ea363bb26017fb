import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

interface FadeHideViewProps {
  isVisible: boolean;
  /** In milliseconds. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades its content in when it is shown, and out when it is hidden. */
export const FadeHideView = ({ isVisible, duration = 300, style, children }: FadeHideViewProps) => {
  const [opacity] = useState(() => new Animated.Value(isVisible ? 0 : 1));
  const [isGone, setIsGone] = useState(false);
  useEffect(() => {
    // Content that is hidden during its fade-in disappears at once, since the interrupted fade is not `finished`.
    Animated.timing(opacity, { toValue: isVisible ? 1 : 0, duration, useNativeDriver: false }).start(
      ({ finished }) => setIsGone(!(finished && isVisible)),
    );
  }, [opacity, isVisible, duration]);
  return <Animated.View style={[style, { opacity }]}>{(isVisible || !isGone) && children}</Animated.View>;
};
