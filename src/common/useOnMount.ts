import { useEffect } from 'react';

/** Runs an effect once, when the component mounts; the returned function runs when it unmounts. */
export const useOnMount = (effect: () => undefined | (() => void)) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the one place where running once is meant.
  useEffect(effect, []);
};
