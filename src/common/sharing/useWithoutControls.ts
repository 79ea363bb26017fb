import { useEffect, useState } from 'react';
import type { Draw } from './shareRef';

/** Takes a picture once the view has been drawn without what can be pressed. */
export const useWithoutControls = () => {
  /** The controls are gone while this is set; it is called in the next frame. */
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
