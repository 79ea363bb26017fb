import type { GestureResponderEvent } from 'react-native';

export interface Tap {
  /** The time of the touch itself, in milliseconds. A busy phone reports touches late, and several at once. */
  at: number;
  x: number;
  y: number;
}

/** Props for a view. They keep blocked taps from everything inside it. */
export const tapBlocker = (isBlocked: (tap: Tap) => boolean) => ({
  // A view that takes a touch in the capture phase keeps it from all views inside.
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
    isBlocked({ at: nativeEvent.timestamp, x: nativeEvent.pageX, y: nativeEvent.pageY }),
});
