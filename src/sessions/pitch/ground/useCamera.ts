import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { isWeb } from '@/platform/device/os';
import { useReducedMotion } from '@/platform/screen/reducedMotion';
import type { Extent } from '@/sessions/pitch/position/extentOf';
import type { Placement } from '@/sessions/pitch/position/placement';
import { type Camera, fitCamera, isInView, type Size } from './camera';

const GLIDE_MS = 250;

/** Animates the change from the camera `before` to `camera`, for a drawing that was made for `camera`. */
const glideFrom = (before: Camera, camera: Camera, progress: Animated.Value) => {
  const towards = (start: number, end: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  return {
    transformOrigin: 'top left',
    transform: [
      { translateX: towards((camera.left - before.left) * before.scale, 0) },
      { translateY: towards((camera.top - before.top) * before.scale, 0) },
      { scale: towards(before.scale / camera.scale, 1) },
    ],
  };
};

/**
 * The part of the ground on screen. It changes when a handle gets out of reach or the pitch could be much
 * larger. `trackExtent` returns the extent of the player's track after turning the ground back by `turn`.
 */
export const useCamera = (trackExtent: (turn: number) => Extent, pitch: Placement, size: Size) => {
  // The pitch is upright on the screen at first, whatever its direction on the ground.
  const [turn] = useState(pitch.turn);
  const prefersReducedMotion = useReducedMotion();
  const best = fitCamera(trackExtent(turn), pitch, turn, size);
  // While `progress` goes from 0 to 1, the screen glides from the camera `before` to `camera`.
  const [view, setView] = useState(() => ({ camera: best, before: best, progress: new Animated.Value(1) }));
  const { camera, before, progress } = view;
  if (!isInView(camera, best, pitch, size)) {
    // Set while rendering, not in an effect, so that no frame shows the pitch with a handle out of reach.
    setView({ camera: best, before: camera, progress: new Animated.Value(prefersReducedMotion ? 1 : 0) });
  }

  useEffect(() => {
    const glide = Animated.timing(progress, { toValue: 1, duration: GLIDE_MS, useNativeDriver: !isWeb() });
    glide.start();
    return () => glide.stop();
  }, [progress]);

  return { camera, glideStyle: glideFrom(before, camera, progress) };
};
