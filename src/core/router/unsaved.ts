import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

interface Question {
  isUnsaved: () => boolean;
  /** Of the screen that asks. */
  routeKey: string | undefined;
  outlivesScreen: boolean;
}

const questions = new Set<Question>();

/**
 * For what a screen would lose if it were closed: whoever leads elsewhere then asks first. What `outlivesScreen` is lost
 * only when the app begins anew.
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

/** Whether a new start would lose something. */
export const isAnythingUnsaved = () => [...questions].some(({ isUnsaved }) => isUnsaved());
