import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Keyboard,
  type KeyboardMetrics,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { useOnMount } from '@/common/useOnMount';
import { isIOS, isWeb } from '@/platform/device/os';

interface KeyboardAwareContainerProps {
  /** Gives access to `scrollToEnd`, for forms that add fields at their end. */
  ref?: Ref<Pick<ScrollView, 'scrollToEnd'>>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  scrollEnabled?: boolean;
  bounces?: boolean;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  /** Added to the usual distance between the focused field and the keyboard. */
  extraScrollHeight?: number;
  children: ReactNode;
}

/** A browser scrolls to the field that gets the focus, which must not take the focus away again. */
const dismissMode = isWeb() ? 'none' : 'on-drag';

/** Between the focused field and the keyboard. */
const DISTANCE = 20;

/** A form's scroll view, which keeps the focused field above the keyboard. */
const KeyboardAwareContainer = ({
  ref,
  contentContainerStyle = { flex: 1 },
  scrollEnabled = false,
  bounces,
  keyboardShouldPersistTaps = 'handled',
  extraScrollHeight = 0,
  children,
}: KeyboardAwareContainerProps) => {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ scrollToEnd: (options) => scrollView.current?.scrollToEnd(options) }));
  const offset = useRef(0);
  const [keyboard, setKeyboard] = useState<KeyboardMetrics>();

  useOnMount(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      setKeyboard(endCoordinates),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => {
      setKeyboard(undefined);
      if (isIOS()) scrollView.current?.scrollTo({ x: 0, y: 0, animated: true });
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  });

  const revealField = () => {
    if (!keyboard) return;
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, top, _width, height) => {
      const covered = top + height + DISTANCE + extraScrollHeight - keyboard.screenY;
      if (covered > 0) scrollView.current?.scrollTo({ y: offset.current + covered });
    });
  };
  const revealFocused = useEffectEvent(revealField);
  useEffect(() => {
    if (keyboard) revealFocused();
  }, [keyboard]);

  return (
    <ScrollView
      ref={scrollView}
      contentContainerStyle={contentContainerStyle}
      scrollEnabled={scrollEnabled}
      bounces={bounces}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      scrollEventThrottle={16}
      onFocus={revealField}
      keyboardDismissMode={dismissMode}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
    >
      {children}
      {/* The app draws behind the keyboard, so that the last field needs room to come up. */}
      {keyboard && <View style={{ height: keyboard.height }} />}
    </ScrollView>
  );
};

export default KeyboardAwareContainer;
