import { useEffect, useRef, useState } from 'react';
import { useReducedMotion } from '@/platform/screen/reducedMotion';

/** The duration of every animated number and chart. */
const MOTION_MS = 800;

const easeOut = (progress: number) => 1 - (1 - progress) ** 3;

/** Calls `onFrame` in each frame, with a progress from 0 to 1. Returns a function that stops the animation. */
const runFrames = (onFrame: (progress: number) => void) => {
  let frame = 0;
  let startedAt: number | undefined;
  const step = (now: number) => {
    startedAt ??= now;
    const progress = Math.min((now - startedAt) / MOTION_MS, 1);
    onFrame(easeOut(progress));
    if (progress < 1) {
      frame = requestAnimationFrame(step);
    }
  };
  frame = requestAnimationFrame(step);
  return () => cancelAnimationFrame(frame);
};

interface TweenOptions {
  /** Also animates the first values, from 0. Otherwise only later changes are animated. */
  startsFromZero?: boolean;
  skipAnimation?: boolean;
}

/** Animates numbers towards new values, or sets them at once if the user prefers reduced motion. */
export const useTween = (
  target: readonly number[],
  { startsFromZero = false, skipAnimation = false }: TweenOptions = {},
): readonly number[] => {
  const isInstant = useReducedMotion() || skipAnimation;
  const [shown, setShown] = useState(() => (startsFromZero ? target.map(() => 0) : target));
  /** The same numbers as `shown`. The effect starts from them, but must not run again whenever they change. */
  const latest = useRef(shown);
  // Compared as text, since each render passes a new list.
  const targetKey = JSON.stringify(target);

  useEffect(() => {
    const to = JSON.parse(targetKey) as number[];
    const from = latest.current;
    const showProgress = (progress: number) => {
      latest.current = to.map((value, index) => {
        const start = from[index] ?? 0;
        return progress === 1 ? value : start + (value - start) * progress;
      });
      setShown(latest.current);
    };
    const isThere = JSON.stringify(from) === targetKey;
    if (isInstant || isThere) {
      showProgress(1);
      return;
    }
    return runFrames(showProgress);
  }, [targetKey, isInstant]);

  // The state follows one rendering later. Without an animation, the old numbers would be seen for a moment.
  return isInstant ? target : shown;
};
