import { createContext, useState } from 'react';

/** A layer calls this function when it opens, and the returned function when it closes. */
type RegisterLayer = () => () => void;

/** Lets layers report that they are open, so that the content under them can be hidden from screen readers. */
export const LayerContext = createContext<RegisterLayer>(() => () => {});

/**
 * Pass `registerLayer` to the `LayerContext` around the layers. `isCovered` is then true while one of them is open.
 */
export const useOpenLayers = () => {
  const [count, setCount] = useState(0);
  const [registerLayer] = useState<RegisterLayer>(() => () => {
    setCount((before) => before + 1);
    return () => setCount((before) => before - 1);
  });
  return { isCovered: count > 0, registerLayer };
};
