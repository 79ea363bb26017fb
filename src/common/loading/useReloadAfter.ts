import { useUntilShown } from '@/common/screens/useUntilShown';
import type { Subject } from '@/core/api/changes/change';
import { SERVER_CHANGED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import type { Load } from './useLoad';

/**
 * Runs a load again after one of these subjects has changed on the server. A hidden screen waits until it is shown.
 */
export const useReloadAfter = <Reloadable extends Pick<Load, 'tryAgain'>>(
  subjects: readonly Subject[],
  load: Reloadable,
) => {
  const untilShown = useUntilShown();
  useAppEvent(SERVER_CHANGED, ({ subject }) => {
    if (subjects.includes(subject)) {
      untilShown().then(load.tryAgain);
    }
  });
  return load;
};
