import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** Runs each time the scene is opened, also when it lay below and only gets new properties. */
export const useOnOpening = (effect: () => undefined | (() => void)) => {
  const opening = use(NavigationRouteContext)?.params;
  const run = useEffectEvent(effect);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another opening is all that counts.
  useEffect(() => run(), [opening]);
};
