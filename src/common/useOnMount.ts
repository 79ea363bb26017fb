import { useEffect } from 'react';

/** Runs an effect once, when the component mounts. The function that it returns runs on unmount. */
export const useOnMount = (effect: () => undefined | (() => void)) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect must run only once.
  useEffect(effect, []);
};
