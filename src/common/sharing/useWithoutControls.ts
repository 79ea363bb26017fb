import { useEffect, useState } from 'react';
import type { Draw } from './shareRef';

/** Takes a picture once the view has been drawn without what can be pressed. */
export const useWithoutControls = () => {
  const [take, setTake] = useState<() => void>();

  useEffect(() => {
    if (!take) return;
    const frame = requestAnimationFrame(take);
    return () => cancelAnimationFrame(frame);
  }, [take]);

  const draw: Draw = (picture) =>
    new Promise<void>((resolve) => setTake(() => resolve)).then(picture).finally(() => setTake(undefined));

  return { isPictured: take !== undefined, draw };
};
