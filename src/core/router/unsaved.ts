import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

interface Question {
  isUnsaved: () => boolean;
  /** The route of the screen that would lose something. */
  routeKey: string | undefined;
  outlivesScreen: boolean;
}

const questions = new Set<Question>();

/**
 * Call this on a screen that would lose something when it closes: a link or a push then asks the user first. With
 * `outlivesScreen`, that is only lost when the app restarts.
 */
export const useUnsaved = (isUnsaved: () => boolean, outlivesScreen = false) => {
  const routeKey = use(NavigationRouteContext)?.key;
  const ask = useEffectEvent(isUnsaved);
  useEffect(() => {
    const question = { isUnsaved: () => ask(), routeKey, outlivesScreen };
    questions.add(question);
    return () => {
      questions.delete(question);
    };
  }, [routeKey, outlivesScreen]);
};

/** Whether something unsaved would be lost with one of these routes. */
export const holdUnsaved = (routeKeys: readonly string[]) =>
  [...questions].some(
    ({ isUnsaved, routeKey = '', outlivesScreen }) =>
      !outlivesScreen && routeKeys.includes(routeKey) && isUnsaved(),
  );

/** Whether a restart of the app would lose something. */
export const isAnythingUnsaved = () => [...questions].some(({ isUnsaved }) => isUnsaved());
