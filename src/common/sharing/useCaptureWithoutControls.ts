import { useEffect, useState } from 'react';
import type { CaptureWhenReady } from './shareRef';

/** Hides a view's buttons while a picture of it is taken, since nobody can press them there. */
export const useCaptureWithoutControls = () => {
  /**
   * While this function is set, the buttons are hidden. It is called in the next frame, when the picture can be
   * taken.
   */
  const [resolveReady, setResolveReady] = useState<() => void>();

  useEffect(() => {
    if (!resolveReady) return;
    const frame = requestAnimationFrame(resolveReady);
    return () => cancelAnimationFrame(frame);
  }, [resolveReady]);

  const captureWhenReady: CaptureWhenReady = (capture) =>
    new Promise<void>((resolve) => setResolveReady(() => resolve))
      .then(capture)
      .finally(() => setResolveReady(undefined));

  return { isBeingCaptured: resolveReady !== undefined, captureWhenReady };
};
