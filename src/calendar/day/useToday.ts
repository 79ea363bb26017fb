import { useSyncExternalStore } from 'react';
import { APP_INTO_FOREGROUND, AppEventBus } from '@/core/events/AppEventBus';
import { getToday } from '@/core/time/time';

/** Uses the phone's local time, since a day on which the clocks change has 23 or 25 hours. */
const msUntilMidnight = () => new Date().setHours(24, 0, 0, 0) - Date.now();

/** Phones stop timers in the background, so a return to the app is treated like midnight. */
const listen = (onChange: () => void) => {
  let midnightTimer: ReturnType<typeof setTimeout>;
  const scheduleMidnight = () => {
    clearTimeout(midnightTimer);
    midnightTimer = setTimeout(onMidnight, msUntilMidnight());
  };
  const onMidnight = () => {
    onChange();
    scheduleMidnight();
  };
  scheduleMidnight();
  const foregroundListener = AppEventBus.listen(APP_INTO_FOREGROUND, onMidnight);
  return () => {
    clearTimeout(midnightTimer);
    AppEventBus.removeListener(APP_INTO_FOREGROUND, foregroundListener);
  };
};

/** The day key of today, which changes at midnight while the app is open. */
export const useToday = () => useSyncExternalStore(listen, getToday);
