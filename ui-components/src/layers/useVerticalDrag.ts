import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DragFinger } from './DragFinger';

interface VerticalDrag {
  /** How far a finger must move before this view takes over the touch from the control under the finger. */
  threshold: number;
  onMove: (distance: number) => void;
  onEnd: (distance: number, pointsPerMs: number) => void;
  /** Called when the system takes over the touch. The dragged view should then go back to its place. */
  onCancel: () => void;
}

/** Returns the touch handlers of a view that can be dragged up and down. Downward distances are positive. */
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
