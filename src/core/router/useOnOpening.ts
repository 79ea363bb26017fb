import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** Runs `effect` each time the scene is opened, also when it was open already and only gets new properties. */
export const useOnOpening = (effect: () => undefined | (() => void)) => {
  const opening = use(NavigationRouteContext)?.params;
  const run = useEffectEvent(effect);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new opening runs the effect again.
  useEffect(() => run(), [opening]);
};
