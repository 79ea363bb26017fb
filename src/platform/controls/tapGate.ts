import type { GestureResponderEvent } from 'react-native';

/** `at` is the time of the touch itself, in milliseconds: a busy phone reports touches late, several at once. */
export interface Tap {
  at: number;
  x: number;
  y: number;
}

/** Props for a view that keeps refused taps from everything inside it. */
export const tapGate = (isRefused: (tap: Tap) => boolean) => ({
  // A view that takes a touch in the capture phase keeps it from all views inside.
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
    isRefused({ at: nativeEvent.timestamp, x: nativeEvent.pageX, y: nativeEvent.pageY }),
});
