import { reloadAppAsync } from 'expo';
import { getCalendars } from 'expo-localization';

const phoneZone = () => getCalendars()[0]?.timeZone;

/**
 * Call this when the app starts, since JavaScript keeps the time zone of that moment until a restart. The returned
 * function tells whether the phone's time zone has changed.
 */
export const watchTimeZone = () => {
  const zoneAtStart = phoneZone();
  return () => phoneZone() !== zoneAtStart;
};

export const restartApp = () => reloadAppAsync();
