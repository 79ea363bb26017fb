import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useVerticalDrag } from 'ui-components/layers/useVerticalDrag';
import { isWeb } from '@/platform/device/os';
import { snapPointOf } from './pullDown';

interface PullDownOptions {
  /** The distance in points between the closed and the open panel. */
  travel: number;
  onOpen: () => void;
  /** Called when a finger begins to pull the open panel. */
  onPulled: () => void;
  /** Called when the panel has closed and its animation is finished. */
  onClosed: () => void;
}

interface PullState {
  /** Where the panel was when the pull began: 0 is closed, 1 is open. */
  start: 0 | 1;
  /** Where the panel is now, from 0 to 1. */
  position: number;
  /** The direction of the last movement: 1 is down. */
  direction: number;
  /** The time of the last movement, in milliseconds. */
  movedAt: number;
}

const restingAt = (end: 0 | 1): PullState => ({ start: end, position: end, direction: 0, movedAt: 0 });

/** A finger has to move this many points before its movement counts as a pull. */
const THRESHOLD = 30;

/** The state of a panel that the user can pull open and closed. `open` and `close` do the same from code. */
export const usePullDown = ({ travel, onOpen, onPulled, onClosed }: PullDownOptions) => {
  /** How far the panel is open on screen, from 0 to 1. */
  const [openness] = useState(() => new Animated.Value(0));
  /** False as soon as a finger pulls the open panel. */
  const [isOpen, setIsOpen] = useState(false);
  const pull = useRef(restingAt(0));

  const moveTo = (end: 0 | 1) => {
    pull.current = restingAt(end);
    setIsOpen(end === 1);
    if (end === 1 && !isOpen) onOpen();
    Animated.spring(openness, {
      toValue: end,
      overshootClamping: true,
      useNativeDriver: !isWeb(),
    }).start(({ finished }) => {
      if (finished && end === 0) onClosed();
    });
  };

  const handlers = useVerticalDrag({
    threshold: THRESHOLD,
    onMove: (distance) => {
      const { start, position: before, direction } = pull.current;
      const position = Math.min(1, Math.max(0, start + distance / travel));
      pull.current = {
        start,
        position,
        direction: Math.sign(position - before) || direction,
        movedAt: Date.now(),
      };
      openness.setValue(position);
      if (isOpen) {
        setIsOpen(false);
        onPulled();
      }
    },
    onEnd: () => moveTo(snapPointOf({ ...pull.current, restedMs: Date.now() - pull.current.movedAt })),
    onCancel: () => moveTo(pull.current.start),
  });

  return { openness, isOpen, handlers, open: () => moveTo(1), close: () => moveTo(0) };
};
