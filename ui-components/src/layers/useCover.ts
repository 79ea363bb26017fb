import { createContext, useState } from 'react';

/** A layer calls this when it opens, and the returned function when it closes. */
type Cover = () => () => void;

/** Lets layers report that they are open. Without it, a screen reader still reads what lies under them. */
export const CoverContext = createContext<Cover>(() => () => {});

/** `isCovered` is true while a layer that calls `cover` is open. */
export const useCover = () => {
  const [count, setCount] = useState(0);
  const [cover] = useState<Cover>(() => () => {
    setCount((before) => before + 1);
    return () => setCount((before) => before - 1);
  });
  return { isCovered: count > 0, cover };
};
