import { useEffect } from 'react';

/** For what runs once, when a component appears; what it returns runs when the component goes. */
export const useOnMount = (effect: () => undefined | (() => void)) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the one place where running once is meant.
  useEffect(effect, []);
};
