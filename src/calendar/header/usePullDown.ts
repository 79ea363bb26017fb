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
  openness: number;
  direction: number;
  movedAt: number;
}

/** A finger has to move this many points before its movement counts as a pull. */
const THRESHOLD = 30;

/** The state of a panel that the user can pull open and closed. `open` and `close` do the same from code. */
export const usePullDown = ({ travel, onOpen, onPulled, onClosed }: PullDownOptions) => {
  /** How far the panel is open, from 0 to 1. */
  const [openness] = useState(() => new Animated.Value(0));
  const [isOpen, setIsOpen] = useState(false);
  const pull = useRef<PullState>({ start: 0, openness: 0, direction: 0, movedAt: 0 });

  const moveTo = (end: 0 | 1) => {
    pull.current = { start: end, openness: end, direction: 0, movedAt: 0 };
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
      const { start, openness: before, direction } = pull.current;
      const now = Math.min(1, Math.max(0, start + distance / travel));
      pull.current = {
        start,
        openness: now,
        direction: Math.sign(now - before) || direction,
        movedAt: Date.now(),
      };
      openness.setValue(now);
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
