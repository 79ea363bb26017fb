import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DragFinger } from './DragFinger';

interface VerticalDrag {
  /** How far a finger must move before the drag takes it over from what it touched. */
  threshold: number;
  onMove: (distance: number) => void;
  onEnd: (distance: number, pixelsPerMs: number) => void;
  /** Called when the system takes over the touch. What was dragged should go back to its place. */
  onCancel: () => void;
}

/** The handlers of a view that can be dragged up and down. Distances grow downwards. */
export const useVerticalDrag = ({ threshold, onMove, onEnd, onCancel }: VerticalDrag) => {
  const [finger] = useState(() => new DragFinger());
  return {
    onStartShouldSetResponderCapture: (event: GestureResponderEvent) => {
      finger.touch(event);
      return false;
    },
    onMoveShouldSetResponder: (event: GestureResponderEvent) =>
      finger.detectDrag(event, ({ dy }) => Math.abs(dy) > threshold),
    onResponderMove: (event: GestureResponderEvent) => onMove(finger.follow(event).dy),
    onResponderRelease: (event: GestureResponderEvent) => {
      const { dy, ms } = finger.follow(event);
      onEnd(dy, dy / ms);
    },
    onResponderTerminate: onCancel,
  };
};
