import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

interface VerticalDrag {
  /** How far a finger must move before the drag takes it over from what it touched. */
  threshold: number;
  onMove: (distance: number) => void;
  onEnd: (distance: number, pixelsPerMs: number) => void;
}

/** The handlers of a view that can be dragged up and down. Distances grow downwards. */
export const useVerticalDrag = ({ threshold, onMove, onEnd }: VerticalDrag) => {
  const start = useRef({ y: 0, time: 0 });
  const distance = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - start.current.y;
  const end = (event: GestureResponderEvent) => {
    const duration = Math.max(1, event.nativeEvent.timestamp - start.current.time);
    onEnd(distance(event), distance(event) / duration);
  };
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = { y: nativeEvent.pageY, time: nativeEvent.timestamp };
      return false;
    },
    onMoveShouldSetResponder: (event: GestureResponderEvent) => Math.abs(distance(event)) > threshold,
    onResponderMove: (event: GestureResponderEvent) => onMove(distance(event)),
    onResponderRelease: end,
    onResponderTerminate: end,
  };
};
