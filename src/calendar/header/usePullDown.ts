import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useVerticalDrag } from 'ui-components/layers/useVerticalDrag';
import { isWeb } from '@/platform/device/os';
import { snapPointOf } from './pullDown';

interface PullDownOptions {
  /** Points between closed and open. */
  travel: number;
  onOpen: () => void;
  /** Called when a finger begins to pull the open panel. */
  onPulled: () => void;
  /** Called when the panel has closed. */
  onClosed: () => void;
}

interface Pulled {
  /** The end at which the pull began. */
  start: 0 | 1;
  openness: number;
  direction: number;
  movedAt: number;
}

/** The distance in points that tells a pull from a tap or a sideways swipe. */
const THRESHOLD = 30;

/** A panel that can be pulled open and closed, by a finger or by its owner. */
export const usePullDown = ({ travel, onOpen, onPulled, onClosed }: PullDownOptions) => {
  /** From 0, closed, to 1, open. */
  const [openness] = useState(() => new Animated.Value(0));
  const [isOpen, setIsOpen] = useState(false);
  const pull = useRef<Pulled>({ start: 0, openness: 0, direction: 0, movedAt: 0 });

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
