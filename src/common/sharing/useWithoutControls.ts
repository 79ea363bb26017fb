import { useEffect, useState } from 'react';
import type { Draw } from './shareRef';

/** Lets a picture be taken of a view without its buttons, which make no sense in a picture. */
export const useWithoutControls = () => {
  /** While this is set, the buttons are hidden. It is called in the next frame, when the picture can be taken. */
  const [tellReady, setTellReady] = useState<() => void>();

  useEffect(() => {
    if (!tellReady) return;
    const frame = requestAnimationFrame(tellReady);
    return () => cancelAnimationFrame(frame);
  }, [tellReady]);

  const draw: Draw = (take) =>
    new Promise<void>((resolve) => setTellReady(() => resolve))
      .then(take)
      .finally(() => setTellReady(undefined));

  return { isPictured: tellReady !== undefined, draw };
};
