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
import { PageScroll } from '@/common/screens/PageScroll';
import { useOnMount } from '@/common/useOnMount';
import { isIOS, isWeb } from '@/platform/device/os';

interface KeyboardAwareContainerProps {
  /** Gives access to `scrollToEnd`, for forms that add fields at their end. */
  ref?: Ref<Pick<ScrollView, 'scrollToEnd'>>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Lets the user scroll the form. Without this, it only moves to make room for the keyboard. */
  scrollEnabled?: boolean;
  bounces?: boolean;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  /** Extra distance between the focused field and the keyboard. */
  extraScrollHeight?: number;
  /** Set this if nothing is below the form. It then scrolls under the phone's navigation bar. */
  isAtBottom?: boolean;
  children: ReactNode;
}

/**
 * A browser scrolls to the field that gets the focus. With 'on-drag', that scrolling would remove the focus again.
 */
export const keyboardDismissMode = isWeb() ? 'none' : 'on-drag';

/** The distance between the focused field and the keyboard. */
const DISTANCE = 20;

/** The keyboard's size and position, or undefined while it is hidden. */
const useKeyboard = () => {
  const [keyboard, setKeyboard] = useState<KeyboardMetrics>();
  useOnMount(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      setKeyboard(endCoordinates),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => setKeyboard(undefined));
    return () => {
      shown.remove();
      hidden.remove();
    };
  });
  return keyboard;
};

/** A scroll view for forms. It keeps the focused field above the keyboard. */
const KeyboardAwareContainer = ({
  ref,
  contentContainerStyle = { flex: 1 },
  scrollEnabled = false,
  bounces,
  keyboardShouldPersistTaps = 'handled',
  extraScrollHeight = 0,
  isAtBottom = false,
  children,
}: KeyboardAwareContainerProps) => {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ scrollToEnd: (options) => scrollView.current?.scrollToEnd(options) }));
  const scrollState = useRef({ offset: 0, viewHeight: 0, contentHeight: 0, isDragged: false });
  const keyboard = useKeyboard();

  /**
   * Without this, an iPhone leaves content that has become shorter scrolled beyond its end until the user drags it.
   */
  const scrollBackToEnd = () => {
    const { offset, viewHeight, contentHeight, isDragged } = scrollState.current;
    const end = Math.max(0, contentHeight - viewHeight);
    if (isIOS() && !keyboard && !isDragged && offset > end) scrollView.current?.scrollTo({ y: end });
  };

  /** If the keyboard covers the focused field, moves the field to just above it. */
  const revealField = () => {
    if (!keyboard) return;
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, top, _width, height) => {
      const covered = top + height + DISTANCE + extraScrollHeight - keyboard.screenY;
      if (covered > 0) scrollView.current?.scrollTo({ y: scrollState.current.offset + covered });
    });
  };
  const adjustToKeyboard = useEffectEvent((isKeyboardShown: boolean) =>
    isKeyboardShown ? revealField() : scrollBackToEnd(),
  );
  useEffect(() => adjustToKeyboard(keyboard !== undefined), [keyboard]);

  const Scroll = isAtBottom ? PageScroll : ScrollView;
  return (
    <Scroll
      ref={scrollView}
      contentContainerStyle={contentContainerStyle}
      scrollEnabled={scrollEnabled}
      bounces={bounces}
      onScroll={({ nativeEvent }) => {
        scrollState.current.offset = nativeEvent.contentOffset.y;
      }}
      onScrollBeginDrag={() => {
        scrollState.current.isDragged = true;
      }}
      onScrollEndDrag={() => {
        scrollState.current.isDragged = false;
      }}
      onLayout={({ nativeEvent }) => {
        scrollState.current.viewHeight = nativeEvent.layout.height;
      }}
      onContentSizeChange={(_width, height) => {
        scrollState.current.contentHeight = height;
        scrollBackToEnd();
      }}
      scrollEventThrottle={16}
      onFocus={revealField}
      keyboardDismissMode={keyboardDismissMode}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
    >
      {children}
      {/* The keyboard covers the end of the form: the last field needs this room to scroll above it. */}
      {keyboard && <View style={{ height: keyboard.height }} />}
    </Scroll>
  );
};

export default KeyboardAwareContainer;
