import { useEffect, useRef, useState } from 'react';
import { useReducedMotion } from '@/platform/screen/reducedMotion';

/** The duration of every animated number and chart. */
const MOTION_MS = 800;

const easeOut = (part: number) => 1 - (1 - part) ** 3;

/** Calls `onFrame` in each frame with the progress from 0 to 1. Returns a function that stops the animation. */
const runFrames = (onFrame: (part: number) => void) => {
  let frame = 0;
  let startedAt: number | undefined;
  const step = (now: number) => {
    startedAt ??= now;
    const part = Math.min((now - startedAt) / MOTION_MS, 1);
    onFrame(easeOut(part));
    if (part < 1) {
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

/** Animates numbers towards new values, or sets them at once where the user prefers reduced motion. */
export const useTween = (
  target: readonly number[],
  { startsFromZero = false, skipAnimation = false }: TweenOptions = {},
): readonly number[] => {
  const isStill = useReducedMotion() || skipAnimation;
  const [shown, setShown] = useState(() => (startsFromZero ? target.map(() => 0) : target));
  const latest = useRef(shown);
  // Compared as text, since each render passes a new list.
  const targetKey = JSON.stringify(target);

  useEffect(() => {
    const to = JSON.parse(targetKey) as number[];
    const from = latest.current;
    const showProgress = (part: number) => {
      latest.current = to.map((value, index) => {
        const start = from[index] ?? 0;
        return part === 1 ? value : start + (value - start) * part;
      });
      setShown(latest.current);
    };
    if (isStill || JSON.stringify(from) === targetKey) {
      showProgress(1);
      return;
    }
    return runFrames(showProgress);
  }, [targetKey, isStill]);

  return isStill ? target : shown;
};
