import { createContext, useState } from 'react';

/** Called by a layer that opens; what it returns, by one that closes. */
type Cover = () => () => void;

/** For the layers over a view. Those without it leave what lies below them audible. */
export const CoverContext = createContext<Cover>(() => () => {});

/** Whether a layer that got `cover` is open. */
export const useCover = () => {
  const [count, setCount] = useState(0);
  const [cover] = useState<Cover>(() => () => {
    setCount((before) => before + 1);
    return () => setCount((before) => before - 1);
  });
  return { isCovered: count > 0, cover };
};
