import { createContext, useState } from 'react';

/** A layer calls this function when it opens, and the returned function when it closes. */
type Cover = () => () => void;

/** Lets layers report that they are open. Without this, a screen reader would still read the content under them. */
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
