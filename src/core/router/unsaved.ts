import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** Each asks one screen, whose route has this key. */
const questions = new Map<() => boolean, string>();

/** For what a screen would lose if it were closed: whoever leads elsewhere then asks first. */
export const useUnsaved = (isUnsaved: () => boolean) => {
  const routeKey = use(NavigationRouteContext)?.key;
  const ask = useEffectEvent(isUnsaved);
  useEffect(() => {
    if (routeKey === undefined) return;
    const question = () => ask();
    questions.set(question, routeKey);
    return () => {
      questions.delete(question);
    };
  }, [routeKey]);
};

/** Whether one of these routes holds something unsaved; of all that are open, if none are named. */
export const holdUnsaved = (routeKeys: readonly string[] = [...questions.values()]) =>
  [...questions].some(([isUnsaved, routeKey]) => routeKeys.includes(routeKey) && isUnsaved());
