import { useSyncExternalStore } from 'react';
import { APP_INTO_FOREGROUND, AppEventBus } from '@/core/events/AppEventBus';
import { getLocalTime, MILLIS_IN_DAY, timestampToDayStart } from '@/core/time/time';

const today = () => timestampToDayStart(getLocalTime());

/** Phones stop timers in the background, so that a return to the app counts like midnight. */
const listen = (onChange: () => void) => {
  let midnight: ReturnType<typeof setTimeout>;
  const awaitMidnight = () => {
    midnight = setTimeout(passMidnight, today() + MILLIS_IN_DAY - getLocalTime());
  };
  const passMidnight = () => {
    onChange();
    awaitMidnight();
  };
  awaitMidnight();
  const foreground = AppEventBus.listen(APP_INTO_FOREGROUND, onChange);
  return () => {
    clearTimeout(midnight);
    AppEventBus.removeListener(APP_INTO_FOREGROUND, foreground);
  };
};

/** The key of today, also when midnight passes while the app is open. */
export const useToday = () => useSyncExternalStore(listen, today);
