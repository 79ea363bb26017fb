import { useEffect, useState } from 'react';
import type { CaptureWhenReady } from './shareRef';

/** Lets a picture be taken of a view without its buttons, which make no sense in a picture. */
export const useCaptureWithoutControls = () => {
  /** While this is set, the buttons are hidden. It is called in the next frame, when the picture can be taken. */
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
