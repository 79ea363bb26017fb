import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

interface UnsavedCheck {
  isUnsaved: () => boolean;
  /** The route of the screen that has unsaved changes. */
  routeKey: string | undefined;
  outlivesScreen: boolean;
}

const unsavedChecks = new Set<UnsavedCheck>();

/**
 * Call this on a screen that would lose unsaved changes when it closes: a link or a push then asks the user first.
 * With `outlivesScreen`, the changes are only lost when the app restarts.
 */
export const useUnsavedChanges = (isUnsaved: () => boolean, outlivesScreen = false) => {
  const routeKey = use(NavigationRouteContext)?.key;
  const checkUnsaved = useEffectEvent(isUnsaved);
  useEffect(() => {
    const unsavedCheck = { isUnsaved: () => checkUnsaved(), routeKey, outlivesScreen };
    unsavedChecks.add(unsavedCheck);
    return () => {
      unsavedChecks.delete(unsavedCheck);
    };
  }, [routeKey, outlivesScreen]);
};

/** Whether closing these routes would lose unsaved changes. */
export const hasUnsavedChanges = (routeKeys: readonly string[]) =>
  [...unsavedChecks].some(
    ({ isUnsaved, routeKey = '', outlivesScreen }) =>
      !outlivesScreen && routeKeys.includes(routeKey) && isUnsaved(),
  );

/** Whether a restart of the app would lose unsaved changes. */
export const isAnythingUnsaved = () => [...unsavedChecks].some(({ isUnsaved }) => isUnsaved());
