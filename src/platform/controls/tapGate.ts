import type { GestureResponderEvent } from 'react-native';

/** At the time of the touch itself: a busy phone hands over late what it was told, and then all at once. */
export interface Tap {
  at: number;
  x: number;
  y: number;
}

/** The properties of a view in which a refused tap presses nothing. */
export const tapGate = (refuses: (tap: Tap) => boolean) => ({
  // Whoever takes a touch on its way down keeps it from all that lies below.
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
    refuses({ at: nativeEvent.timestamp, x: nativeEvent.pageX, y: nativeEvent.pageY }),
});
