import type { Subject } from '@/core/api/changes/change';
import { SERVER_CHANGED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import type { Load } from './useLoad';

/** Runs a screen's load again when one of these was changed on the server. */
export const useReloadAfter = (subjects: readonly Subject[], load: Load) => {
  useAppEvent(SERVER_CHANGED, ({ subject }) => {
    if (subjects.includes(subject)) {
      load.tryAgain();
    }
  });
  return load;
};
